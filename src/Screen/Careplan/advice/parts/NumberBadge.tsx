import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';

/** The place of a to-do in its list. */
export const NumberBadge = ({ number }: { number: number }) => (
  <View style={styles.badge}>
    <Text style={styles.number}>{number}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 14,
    height: 28,
    justifyContent: 'center',
    minWidth: 28,
  },
  number: { color: Colors.blue_primary, fontFamily: FontPicker.Inter.semiBold, fontSize: 14 },
});
