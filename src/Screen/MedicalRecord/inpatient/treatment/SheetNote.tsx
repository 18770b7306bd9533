import { StyleSheet, Text } from 'react-native';
import type { EmrTreatment } from '../../../../api/records/medicalRecords';
import { textStyles } from '../../../../Components/texts/textStyles';
import { LabelledRow } from '../../parts/LabelledRow';

/** The note as it was typed: read as markup, it could hide words that stand in the editor. */
export const SheetNote = ({ sheet }: { sheet: EmrTreatment }) => (
  <LabelledRow title="Ghi chú">
    <Text selectable style={styles.note}>
      {sheet.note}
    </Text>
  </LabelledRow>
);

const styles = StyleSheet.create({ note: { ...textStyles.text, flex: 1 } });
