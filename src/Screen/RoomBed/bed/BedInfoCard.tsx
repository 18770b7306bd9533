/*
 * Lists the facts of a bed as lines of a label and a value, and copes with a bed that is null or
 * absent.
 */
import { StyleSheet, Text } from 'react-native';
import type { BedDetail } from '../../../api/records/beds';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { FontPicker } from '../../../utils/FontPicker';
import { priceText } from '../../../utils/money';

/** What kind of bed it is, and what it costs; the labels stand alone while that isn't known. */
export const BedInfoCard = ({ bedDetail: bed }: { bedDetail?: BedDetail | null }) => {
  const t = useText();
  // Prices are formatted only when there is a bed; the other values become undefined without one,
  // which Text draws as nothing. The labels also serve as React keys, so no two facts may share
  // one.
  const facts: [TextKey, string | undefined][] = [
    ['RoomBedScreen.type', bed?.type_bed],
    ['RoomBedScreen.healthInsurancePrice', bed ? priceText(bed.insurance_price, ' VND') : ''],
    ['RoomBedScreen.servicePrice', bed ? priceText(bed.price, ' VND') : ''],
    ['RoomBedScreen.address', bed?.rooms?.location?.Name],
    ['RoomBedScreen.description', bed?.description],
  ];
  return (
    <Card>
      {facts.map(([label, value]) => (
        <Text key={label} style={textStyles.text}>
          <Text style={styles.label}>{t(label)}</Text>
          {value}
        </Text>
      ))}
    </Card>
  );
};

const styles = StyleSheet.create({
  label: { fontFamily: FontPicker.Inter.semiBold },
});
