import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../utils/colors';

/** Keeps the place of a row above the previews. */
export const PendingEntry = () => <View aria-busy style={styles.row} />;

const styles = StyleSheet.create({
  row: { backgroundColor: Colors.gray_light, borderRadius: 8, height: 48, marginHorizontal: 24 },
});
