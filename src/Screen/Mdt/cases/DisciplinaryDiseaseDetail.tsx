/*
 * Shows one case from two sources: the case in the route's params names the patient in the header,
 * and the query that starts from it fills the page below. Loaded hands its result to Reports,
 * Facts and Files, which keep no state of their own. From there the doctor goes on to the reports
 * or to the lists of files, and each of these screens is told whose they are.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { MdtAttachment, MdtCase } from '../../../api/records/mdtRooms';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { DownArrowTitleHeader } from '../../../Components/headers/DownArrowTitleHeader';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { logCaseEvent } from '../logMdtEvent';
import { CountTile } from '../parts/CountTile';
import { Fact } from '../parts/Fact';
import { RichText } from '../parts/RichText';
import { useCase } from '../queries';
import { DOCUMENTS, diagnosisOf, IMAGING, patientText, textsIn } from '../records';
import type { MdtParams } from '../routes';
import { ReportCard } from './parts/ReportCard';

const SCREEN = 'Disciplinary Disease Detail';

/** One case: what was decided, who it is about, what is known, and its files. */
export default function DisciplinaryDiseaseDetail() {
  const t = useText();
  const { disease } = useRoute<RouteProp<MdtParams, 'DisciplinaryDiseaseDetail'>>().params;
  // Takes the whole case and not only its id, so the page has something to show before the server
  // answers. If the answer is null, the empty label appears.
  const query = useCase(disease);

  // The header stands outside Loaded, so the patient stays named while the page is empty.
  return (
    <ScreenFrame>
      <DownArrowTitleHeader
        title={t('DisciplinaryDiseaseDetail.title')}
        subTitle={patientText(disease, t)}
      />
      <Loaded query={query} empty={<EmptyList label={t('DisciplinaryDiseaseList.noCase')} />}>
        {(loaded) => (
          <ScrollView contentContainerStyle={styles.page}>
            <Reports disease={loaded} />
            <Facts disease={loaded} />
            <Files disease={loaded} />
          </ScrollView>
        )}
      </Loaded>
    </ScreenFrame>
  );
}

/**
 * The parts get the case from the query, which may be newer than the one the header uses.
 */
type Props = { disease: MdtCase };

const Reports = ({ disease }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { concluding, operation } = disease;
  // Asks for Vietnamese whatever the app's language. These texts step in where the conclusion's
  // own fields are missing or empty, but the url of the printed report comes from here alone.
  const report = textsIn('vi', concluding?.multilang);
  const patient = patientText(disease, t);

  const openReport = (url: string) => {
    logCaseEvent((stage) => `Open ${stage} MDT case report`, SCREEN, disease);
    navigate('PDFScreen', { url, patient });
  };
  // PDFViewer is given its title, whereas PDFScreen, where the other report opens, sets its own.
  const openOperation = (url: string) =>
    navigate('PDFViewer', {
      url,
      title: t('DisciplinaryDiseaseDetail.surgeryMDTReport'),
      patient,
    });

  // A case with neither record yields no view at all, so the page's gap leaves no hole above the
  // facts.
  return (
    <>
      {concluding ? (
        <ReportCard
          tx="DisciplinaryDiseaseDetail.concluding"
          conclusion={concluding.conclusion || report?.conclusion}
          decision={concluding.treatment || report?.treatment}
          url={report?.file_name_printing}
          onOpen={openReport}
        />
      ) : null}
      {operation ? (
        <ReportCard
          tx="DisciplinaryDiseaseDetail.surgeryMDTReport"
          conclusion={operation.conclusion}
          url={operation.file_name_printing}
          onOpen={openOperation}
        />
      ) : null}
    </>
  );
};

const Facts = ({ disease }: Props) => {
  const t = useText();
  const diagnosis = diagnosisOf(disease);
  // An empty string counts as missing too, because of ||, and gives way to the translated text.
  const course =
    disease.patient_diseases_current_cure ||
    textsIn('vi', disease.multilang)?.patient_diseases_current_cure;
  // Diagnosis and treatment are HTML, so they go in as RichText children instead of a value. Where
  // one is missing, the child is undefined and Fact decides how that looks. With true, patientText
  // puts the age before the gender, unlike in the header.
  return (
    <View style={styles.facts}>
      <Fact tx="common.doctor" value={disease.doctor?.name} />
      <Fact
        tx="DisciplinaryDiseaseDetail.patientInformation"
        value={patientText(disease, t, true)}
      />
      <Fact tx="DisciplinaryDiseaseDetail.diagnostic">
        {diagnosis ? <RichText html={diagnosis} /> : undefined}
      </Fact>
      <Fact tx="DisciplinaryDiseaseDetail.currentCure">
        {course ? <RichText html={course} /> : undefined}
      </Fact>
    </View>
  );
};

const Files = ({ disease }: Props) => {
  const { navigate } = useOwnScreen();
  // Without a list of attachments the count is undefined, not 0, which keeps "unknown" apart from
  // "none".
  const count = (type: MdtAttachment['type']) =>
    disease.attachment?.filter((file) => file.type === type).length;

  const open = (type: MdtAttachment['type'], what: string) => {
    logCaseEvent((stage) => `Open ${stage} MDT case ${what}`, SCREEN, disease);
    // The case goes along with its id, so the next screen can name the patient without asking the
    // server for him.
    navigate('DisciplinaryDocument', { type, diseaseId: disease.id, diseaseItem: disease });
  };

  return (
    <View style={styles.tiles}>
      <CountTile
        tx="DisciplinaryDiseaseDetail.document"
        icon={Images.MDT_DOCUMENT}
        count={count(DOCUMENTS)}
        onPress={() => open(DOCUMENTS, 'examination files')}
      />
      <CountTile
        tx="DisciplinaryDiseaseDetail.medicalImaging"
        icon={Images.MDT_IMAGE}
        count={count(IMAGING)}
        onPress={() => open(IMAGING, 'PACS files')}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { gap: 24, padding: 16, paddingBottom: 32 },
  facts: { gap: 16 },
  tiles: { flexDirection: 'row', gap: 12 },
});
