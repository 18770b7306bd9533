/*
 * Renders one prescription of a visit as a folding card with a small table of its medicines. The
 * heading row is always drawn, and under it comes a block for each medicine, in the order
 * received. A prescription without a medicine list therefore shows the headings alone. Translated
 * labels come from the text hook, while the values are taken from the item as they are or through
 * `wordsOf`.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { PatientVisitDetail } from '../../../../api/records/medicalRecords';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { LabelledRow } from '../../parts/LabelledRow';
import { wordsOf } from '../../records';
import { VisitCard } from './VisitCard';

/**
 * One element of the visit's list. `NonNullable` is needed because the list itself may be absent,
 * and `presciption` has to stay spelled as the API type has it.
 */
type Prescription = NonNullable<PatientVisitDetail['presciption']>[number];

/**
 * Side effects get a line only when there are some, but the instruction line is there for every
 * medicine, even without a note.
 */
export const PrescriptionCard = ({ item }: { item: Prescription }) => {
  const t = useText();
  return (
    <VisitCard title={wordsOf(item.name)}>
      <View role="table">
        <View role="row" style={[styles.row, styles.medicine]}>
          <Text role="columnheader" style={[textStyles.strong, styles.name]}>
            {t('health_record.nameMedicine').trim()}
          </Text>
          <Text role="columnheader" style={[textStyles.strong, styles.amount]}>
            {t('health_record.number')}
          </Text>
        </View>
        {item.person_medicine?.map((medicine, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: hospitals repeat ids, and none may be missing
          <View key={index} style={styles.medicine}>
            <View role="row" style={styles.row}>
              <Text role="cell" style={[textStyles.text, styles.name]}>
                {wordsOf(medicine.name)}
              </Text>
              <Text role="cell" style={[textStyles.text, styles.amount]}>
                {medicine.amount} {medicine.amount_unit}
              </Text>
            </View>
            {medicine.side_effect ? (
              <LabelledRow title={t('health_record.sideEffect')} value={medicine.side_effect} />
            ) : null}
            <LabelledRow title={t('health_record.instruct')} value={medicine.doctor_note} />
          </View>
        ))}
      </View>
    </VisitCard>
  );
};

/**
 * Name and amount share the width 3 to 2: in a row 258 wide, the gap of 8 leaves 250, so 150 and
 * 100.
 */
const styles = StyleSheet.create({
  medicine: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: 1,
    gap: 6,
    paddingVertical: 8,
  },
  row: { flexDirection: 'row', gap: 8 },
  name: { flex: 3 },
  amount: { flex: 2 },
});
