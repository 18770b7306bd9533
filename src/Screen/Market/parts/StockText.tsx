/*
 * Says in green or red whether a variant can be had. The variant may be undefined, and `isInStock`
 * decides that case too. The words are Vietnamese whatever the language.
 */
import { StyleSheet, Text } from 'react-native';
import type { EcomVariant } from '../../../api/records/market';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';
import { isInStock } from '../records';

export const StockText = ({ variant }: { variant?: EcomVariant }) =>
  isInStock(variant) ? (
    <Text style={[textStyles.strong, styles.there]}>Còn hàng</Text>
  ) : (
    <Text style={[textStyles.strong, styles.gone]}>Hết hàng</Text>
  );

const styles = StyleSheet.create({
  there: { color: Colors.success_50 },
  gone: { color: Colors.red_545 },
});
