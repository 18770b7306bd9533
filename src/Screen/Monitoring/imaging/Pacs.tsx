/*
 * Shows a plan's imaging studies and opens the one that is pressed. The plan's id drives both the
 * list query and the patient header. A press asks for the study's address by its accession and
 * then moves on to the viewer with the url, the title and the patient.
 */
import { Image, StyleSheet } from 'react-native';
import type { PacsItem } from '../../../api/records/monitoring';
import { DashedButton } from '../../../Components/buttons/DashedButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { openUrl } from '../../../utils/files/openUrl';
import { settings } from '../../../utils/settings';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { openLink } from '../../Viewers/shared/openLink';
import { usePlan } from '../plan';
import { studyAddress, useStudies } from './queries';
import { StudyRow } from './StudyRow';

/** The imaging studies of a plan. New ones are added on the platform's web site. */
export default function Pacs() {
  const t = useText();
  const { planId } = usePlan('common.alertContent.alertCareplan');
  const studies = useStudies(planId);
  const screen = useOwnScreen();

  // The address is asked for at the press, not with the list. openLink hands the url to the
  // callback, which passes it to PacsViewer along with the row's name and patient.
  const open = useOneAtATime(({ accession, name: title, patient_name: patient }: PacsItem) =>
    openLink(
      screen,
      studyAddress(accession),
      (url) => screen.navigate('PacsViewer', { title, url, patient }),
      'common.alertContent.alertPacs',
    ),
  );

  // One study can be listed once for each try to store it, so the row key includes the status:
  // "CT-1 CT 2" and "CT-1 CT 3" are two rows. The upload button needs at least one row; while rows
  // are undefined or empty the header is left out.
  return (
    <ScreenFrame>
      <PatientHeader of={{ planId }} title={t('Pacs.pacs')} />
      <PagedList
        pages={studies}
        keyOf={({ accession, name, status }) => `${accession} ${name} ${status}`}
        header={
          studies.rows?.length ? (
            <DashedButton
              isLink
              icon={Images.ADD_BLUE}
              tx="Pacs.uploadFile"
              onPress={() => void openUrl(`${settings.siteURL}#/luutrupacs`)}
              style={styles.upload}
            />
          ) : undefined
        }
        renderRow={(study) => <StudyRow study={study} onPress={() => void open(study)} />}
        emptyComponent={
          <EmptyList
            label={t('Pacs.empty')}
            imageComponent={<Image source={Images.EMPTY_PACS} style={styles.picture} />}
          />
        }
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  upload: { marginBottom: 8 },
  picture: { height: 200, resizeMode: 'contain', width: 200 },
});
