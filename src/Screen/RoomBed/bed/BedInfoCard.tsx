import { StyleSheet, Text } from 'react-native';
import type { BedDetail } from '../../../api/records/beds';
import { Card } from '../../../Components/frame/Card';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { VNDCurrencyFormat } from '../../../utils/numbers';

const priceText = (price = 0) => `${VNDCurrencyFormat(price, true)} VND`;

/** What kind of bed it is, and what it costs. */
export const BedInfoCard = ({ bedDetail }: { bedDetail: BedDetail }) => {
  const t = useText();
  const { type_bed, insurance_price, price, rooms, description } = bedDetail;
  const facts: [TextKey, string | undefined][] = [
    ['RoomBedScreen.type', type_bed],
    ['RoomBedScreen.healthInsurancePrice', priceText(insurance_price)],
    ['RoomBedScreen.servicePrice', priceText(price)],
    ['RoomBedScreen.address', rooms?.location?.Name],
    ['RoomBedScreen.description', description],
  ];
  return (
    <Card>
      {facts.map(([label, value]) => (
        <Text key={label} style={styles.value}>
          <Text style={styles.label}>{t(label)}</Text>
          {value}
        </Text>
      ))}
    </Card>
  );
};

const styles = StyleSheet.create({
  value: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
    lineHeight: normalize(21),
  },
  label: { fontFamily: FontPicker.Inter.semiBold },
});
