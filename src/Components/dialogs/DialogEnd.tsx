import { StyleSheet, View } from 'react-native';

/**
 * The last thing in a dialog. There a browser puts the focus when something else closes at that
 * moment, and whoever goes on typing must not press a button.
 */
export const DialogEnd = () => <View tabIndex={-1} style={styles.end} />;

const styles = StyleSheet.create({ end: { outlineWidth: 0 } });
