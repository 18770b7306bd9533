/*
 * Shows a plan's symptom diary as a paged list of cards, with a picture and a text when there are
 * no entries. The plan is looked up from the screen, and its id selects the diary. Two buttons
 * lead on from here: the one in the header to the settings, the floating one to the form for a
 * day. Both pass on the same plan and patient.
 */
import { Image, StyleSheet } from 'react-native';
import { FloatingButton } from '../../../Components/buttons/FloatingButton';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { PagedList } from '../../../Components/lists/PagedList';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { usePlan } from '../plan';
import { SymptomCard } from './parts/SymptomCard';
import { useSymptomDiary } from './queries';

/** What the patient has reported, day by day. */
export default function Symptoms() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { planId, personId } = usePlan('common.alertContent.alertPersonDisease');
  const diary = useSymptomDiary(planId);
  // The keys are the route parameters of both target screens, so a renamed key has to change there
  // too.
  const params = { person_diseases_id: planId, person_id: personId };

  return (
    <ScreenFrame>
      <PatientHeader
        of={{ planId, personId }}
        title={t('SymptomDetail.title')}
        RightComponents={
          <IconButton
            icon={Images.SETTING_GRAY_2}
            label={t('SettingParameter.title')}
            size={40}
            onPress={() => navigate('SettingSymptoms', params)}
          />
        }
      />
      <PagedList
        pages={diary}
        renderRow={(entry, _, former) => <SymptomCard entry={entry} former={former} />}
        emptyComponent={
          <EmptyList
            label={t('SymptomDetail.empty')}
            imageComponent={<Image source={Images.SYMPTOMS_EMPTY} style={styles.picture} />}
          />
        }
        contentStyle={styles.list}
      />
      <FloatingButton
        icon={Images.PLUS}
        tx="SymptomDetail.add"
        onPress={() => navigate('AddSymptom', params)}
        style={styles.add}
      />
    </ScreenFrame>
  );
}

/**
 * The space of 120 below the list lets the last card scroll clear of the floating button, which
 * sits 45 above the bottom edge.
 */
const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: 120 },
  picture: { height: 175, width: 175 },
  add: { bottom: 45, left: 24, right: 24 },
});
