/*
 * Shows the patient's picture and name above rows for gender, age and address. Each row gets
 * either finished text or a key to translate, and `Row` puts in a text of its own where neither is
 * there, so a missing detail is stated and not left blank.
 */
import { StyleSheet, View } from 'react-native';
import type { Person } from '../../../../api/records/patients';
import { Card } from '../../../../Components/frame/Card';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { PatientName } from '../../../../Components/texts/PatientName';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';
import { windowWidth } from '../../../../utils/window';
import { genderLabel, pictureOf, youngAgeText } from '../../records';

type Props = { person: Person };

export const PatientInformationSection = ({ person }: Props) => {
  // The text made from the birthday goes before the stored `age`, which is used only if there is
  // none. An age of 58 then shows "58", while 0 counts as not known.
  const { name, gender, age, birthday, address } = person;
  return (
    <Card style={styles.card}>
      <Avatar path={pictureOf(person)} fallback={Images.AVATAR} size={windowWidth * 0.18} />
      <PatientName role="heading" numberOfLines={1} style={styles.name}>
        {name}
      </PatientName>
      <Row tx="common.gender" valueTx={genderLabel(gender)} />
      <Row tx="common.age" value={youngAgeText(birthday) ?? (age ? String(age) : undefined)} />
      <Row tx="common.address" value={address} />
    </Card>
  );
};

type RowProps = { tx: TextKey; value?: string; valueTx?: TextKey };

/**
 * A `value` that isn't empty wins, then `valueTx`, then the text for missing data. An empty
 * address is thus treated like none, and so is a gender without a label.
 */
const Row = ({ tx, value, valueTx }: RowProps) => (
  <View style={styles.row}>
    <TranslatedText tx={tx} numberOfLines={1} style={styles.label} />
    <TranslatedText
      tx={value ? undefined : (valueTx ?? 'PatientDetailScreen.noData')}
      text={value}
      numberOfLines={2}
      style={styles.value}
    />
  </View>
);

/**
 * The card centres its children, so `row` must stretch itself; otherwise label and value would
 * huddle in the middle instead of standing at the two edges.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12 },
  name: { ...textStyles.large, color: Colors.blue_primary },
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: 16, justifyContent: 'space-between' },
  label: { ...textStyles.reading, color: Colors.gray_500 },
  value: { ...textStyles.heading, flex: 1, textAlign: 'right' },
});
