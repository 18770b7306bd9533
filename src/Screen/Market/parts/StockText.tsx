import { StyleSheet, Text } from 'react-native';
import type { EcomVariant } from '../../../api/records/market';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { isInStock } from '../records';

export const StockText = ({ variant }: { variant?: EcomVariant }) =>
  isInStock(variant) ? (
    <Text style={[styles.text, styles.there]}>Còn hàng</Text>
  ) : (
    <Text style={[styles.text, styles.gone]}>Hết hàng</Text>
  );

const styles = StyleSheet.create({
  text: { fontFamily: FontPicker.bold, fontSize: normalize(13) },
  there: { color: Colors.success_50 },
  gone: { color: '#E54545' },
});
