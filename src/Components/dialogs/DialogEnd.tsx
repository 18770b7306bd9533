import { StyleSheet, View } from 'react-native';

/**
 * Put this last in a dialog. When another dialog closes, the browser may move the focus to the last
 * focusable element, and a doctor who goes on typing would press a button there.
 */
export const DialogEnd = () => <View tabIndex={-1} style={styles.end} />;

const styles = StyleSheet.create({ end: { outlineWidth: 0 } });
