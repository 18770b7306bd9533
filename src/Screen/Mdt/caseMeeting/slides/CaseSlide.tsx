/*
 * Shows a case on a scrolling slide: its heading with the approval button, the patient, the
 * papers, the facts and the pictures. The slide keeps no state of its own: the case comes in from
 * above, and presses go out through `CaseActions`. Whether an approval is under way is read from
 * the shared mutations. Texts are taken in the language of the presentation, which may differ from
 * that of the app.
 */
import { RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { DAY } from '../../../../utils/timeFormats';
import { RichText } from '../../parts/RichText';
import { CONCLUDED, textsIn } from '../../records';
import { SLIDE_FOOT } from '../parts/SlideButtons';
import type { SlideLanguage } from '../presentation';
import { type Approval, type OpenRoom, useIsBeingApproved } from '../queries';
import { CasePapers } from './CasePapers';
import { CasePictures, type Picture } from './CasePictures';
import { slideLabels } from './slideLabels';
import { slideHead, slidePatient } from './slideTexts';

export type CaseActions = {
  onApprove: (approval: Approval) => void;
  onOpenPicture: (picture: Picture) => void;
  /** Another screen has opened below the meeting. */
  onShrink: () => void;
  /**
   * Without it the slide can't be pulled down to reload. Its result is ignored, so it may return a
   * promise.
   */
  onReload?: () => unknown;
};

type Props = CaseActions & {
  disease: MdtCase;
  /**
   * The index in the list of cases, counted from 0, as `SlideView` finds it.
   */
  place: number;
  language: SlideLanguage;
  room: OpenRoom;
};

/** One case, as everybody in the meeting sees it */
export const CaseSlide = ({ disease, place, language, room, ...actions }: Props) => {
  const { onApprove, onOpenPicture, onShrink, onReload } = actions;
  const labels = slideLabels[language];
  // Any other status counts as not approved. The button asks for the opposite of this value: on a
  // concluded case it sends `isApproval: false`, which `decide` turns into WAITING.
  const isApproved = disease.status === CONCLUDED;
  // Looks for a running approval with this case's id, so the button is locked even if the slide
  // was left and shown again meanwhile, and an approval of another case doesn't lock it.
  const isBusy = useIsBeingApproved(disease.id);
  const { title, approved } = slideHead(disease, place, language);
  // The key gives each case a ScrollView of its own: the next case starts at its top, not where
  // the last one was scrolled to. `refreshing` stays false, so the pull only starts a reload and
  // the spinner doesn't wait for its end.
  return (
    <ScrollView
      key={disease.id}
      role="article"
      aria-label={title}
      style={styles.slide}
      contentContainerStyle={styles.content}
      refreshControl={
        onReload && <RefreshControl refreshing={false} onRefresh={() => void onReload()} />
      }
    >
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {title}
          <Text style={styles.approved}>{approved}</Text>
        </Text>
        <PrimaryButton
          text={isApproved ? labels.cancelApproval : labels.approval}
          onPress={() =>
            onApprove({ id: disease.id, patient: disease.patient_name, isApproval: !isApproved })
          }
          disabled={isBusy}
          customStyle={styles.approve}
        />
      </View>
      <Text style={textStyles.strong}>{slidePatient(disease, language)}</Text>
      <CasePapers disease={disease} language={language} room={room} onShrink={onShrink} />
      <CaseFacts disease={disease} language={language} />
      <CasePictures disease={disease} onOpen={onOpenPicture} />
    </ScrollView>
  );
};

const CaseFacts = ({ disease, language }: Pick<Props, 'disease' | 'language'>) => {
  const labels = slideLabels[language];
  const { admission_date, multilang, operation } = disease;
  const texts = textsIn(language, multilang);
  // Diagnosis and summary fall back to the case's own words, with `||` so that an empty
  // translation does so too: '' and 'Suy giáp' show 'Suy giáp'. Conclusion and treatment have no
  // such fallback and stay blank. The three rows on the operation appear only if it has an id.
  const facts = [
    [labels.hospitalizationDate, admission_date && localTime(admission_date).format(DAY)],
    [labels.diagnosis, texts?.patient_diagnostic || disease.patient_diagnostic],
    [labels.summary, texts?.patient_diseases_current_cure || disease.patient_diseases_current_cure],
    [labels.conclusion, texts?.conclusion],
    [labels.furtherTreatment, texts?.treatment],
    ...(operation?.id
      ? [
          [labels.anesthesiaMethod, operation.anaesthetic_method],
          [labels.surgeryCrew, operation.surgical_team],
          [labels.anesthesiaTeam, operation.anaesthetic_team],
        ]
      : []),
  ];
  // The label serves as the key, so the labels must differ from each other within a language. A
  // fact without text keeps its row, with nothing beside the label.
  return facts.map(([label, text]) => (
    <View key={label} style={styles.fact}>
      <Text style={styles.label}>{label}:</Text>
      <View style={styles.value}>{text ? <RichText html={text} /> : null}</View>
    </View>
  ));
};

/**
 * The fixed width of `label` lines up the values in one column, however long each label is.
 */
const styles = StyleSheet.create({
  slide: { backgroundColor: Colors.white, flex: 1 },
  content: { gap: 12, padding: 12, paddingBottom: SLIDE_FOOT },
  head: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  title: { ...textStyles.heading, flex: 1 },
  approved: { color: Colors.blue_primary },
  approve: { alignSelf: 'center', minHeight: 44 },
  fact: { flexDirection: 'row', gap: 8 },
  // Room for "Hospitalization"
  label: { ...textStyles.strong, width: normalize(116) },
  value: { flex: 1 },
});
