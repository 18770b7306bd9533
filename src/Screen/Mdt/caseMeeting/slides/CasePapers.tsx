/*
 * Draws the buttons that open the papers of a case from its slide. A press ends in `openPdf` or
 * `openFiles`, which navigate to a screen and then call `onShrink`, so that the meeting gives way
 * to what was opened. Button labels follow the language of the presentation, while the patient's
 * text for the PDF screen is built with the app's own translations.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { Card } from '../../../../Components/frame/Card';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { logMdtEvent } from '../../logMdtEvent';
import { DOCUMENTS, diagnosisOf, IMAGING, patientText, SURGERY, textsIn } from '../../records';
import type { SlideLanguage } from '../presentation';
import { type OpenRoom, ROOM_SCREEN } from '../queries';
import { slideLabels } from './slideLabels';

type Props = { disease: MdtCase; language: SlideLanguage; room: OpenRoom; onShrink: () => void };

/** The reports, tests and images of a case. They open below the meeting, which becomes a card. */
export const CasePapers = ({ disease, language, room, onShrink }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const labels = slideLabels[language];
  const { id, type, operation, concluding } = disease;
  // Each step of this chain may be missing: a case without a conclusion, or without texts for this
  // language, gives undefined, and that disables the report's button below.
  const report = textsIn(language, concluding?.multilang)?.file_name_printing;

  // Every event carries both the room and the case. The words 'no name' stand in only for a null
  // or undefined diagnosis; an empty one would be logged as it is.
  const log = (name: string) =>
    logMdtEvent(
      name,
      ROOM_SCREEN,
      { id: room.id, title: room.name },
      { 'case id': id, 'case name': diagnosisOf(disease) ?? 'no name' },
    );
  // Without a url nothing happens at all: the check comes before `navigate` and `onShrink`, so the
  // meeting doesn't become a card with no paper behind it. The patient goes along because the
  // slide may have moved on to another case while the PDF is open.
  const openPdf = (title: string, url?: string) => {
    if (!url) return;
    navigate('PDFViewer', { url, title, patient: patientText(disease, t) });
    onShrink();
  };
  // `kind` tells the opened screen what to list, whereas `what` only ends up in the log: 'PACS' is
  // logged as "Open PACS files on presentation session". Only the id of the case is handed over,
  // not the case itself.
  const openFiles = (kind: typeof DOCUMENTS | typeof IMAGING, what: string) => {
    log(`Open ${what} files on presentation session`);
    navigate('DisciplinaryDocument', { type: kind, diseaseId: id });
    onShrink();
  };

  return (
    <View style={styles.papers}>
      <Paper
        icon={Images.PDF_ICON}
        label={labels.reportMDT}
        disabled={!report}
        onPress={() => {
          log('Open MDT case report on presentation session');
          openPdf(labels.reportMDT, report);
        }}
      />
      {type === SURGERY ? (
        <Paper
          icon={Images.PDF_ICON}
          label={labels.surgicalSummary}
          disabled={!operation?.file_name_printing}
          onPress={() => openPdf(labels.surgicalSummary, operation?.file_name_printing)}
        />
      ) : null}
      <Paper
        icon={Images.MDT_DOCUMENT}
        label={labels.docsAndTests}
        onPress={() => openFiles(DOCUMENTS, 'examination')}
      />
      <Paper
        icon={Images.MDT_IMAGE}
        label={labels.medicalImaging}
        onPress={() => openFiles(IMAGING, 'PACS')}
      />
      {/* Else the last of three would be as wide as two. */}
      {type === SURGERY ? null : <View style={styles.place} />}
    </View>
  );
};

type PaperProps = {
  icon: ImageSourcePropType;
  label: string;
  /**
   * Left out means enabled, as for documents and images, which can be opened without knowing
   * whether there are any.
   */
  disabled?: boolean;
  onPress: () => void;
};

const Paper = ({ icon, label, disabled, onPress }: PaperProps) => (
  <Card
    disabled={disabled}
    onPress={onPress}
    style={[styles.place, styles.paper, disabled && styles.missing]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    {/* "Laboratory testing/Paramedical exam" may break at its slash. */}
    <Text style={styles.label}>{label.replace('/', '/\u200b')}</Text>
  </Card>
);

/**
 * A place asks for 150 and then grows. With the gap of 8, two need 308 and four need 624, so a row
 * 336 wide holds two. The empty place counts as the fourth when a case has no surgical summary.
 */
const styles = StyleSheet.create({
  papers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  /** Two in a row on a phone, all in one on a computer */
  place: { flexBasis: 150, flexGrow: 1 },
  paper: {
    alignItems: 'center',
    borderRadius: 10,
    flexDirection: 'row',
    minHeight: 48,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  missing: { opacity: 0.5 },
  icon: { height: 28, width: 28 },
  label: { ...textStyles.quiet, color: Colors.blue_primary, flex: 1 },
});
