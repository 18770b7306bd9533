import { StyleSheet, View } from 'react-native';
import type { ReservationStatus } from '../../../api/records/beds';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { stateOf } from '../records';

/** What has become of a stay. */
export const StateBadge = ({ status }: { status: ReservationStatus }) => {
  const { label, color = Colors.gray_500 } = stateOf({ status }) ?? {};
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <TranslatedText tx={label} text="-" style={styles.label} />
    </View>
  );
};

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', borderRadius: 12, paddingHorizontal: 10, paddingVertical: 4 },
  label: { color: Colors.white, fontFamily: FontPicker.bold, fontSize: normalize(12) },
});
