/*
 * Fills its place with a wheel and a line of text, as a status for screen readers; it fits the
 * loading of messages, not of other lists.
 */
import { StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../base/chatTexts';
import { Spinner } from '../icons/Spinner';
import { kitText } from '../texts/kitText';

export const LoadingIndicator = () => (
  <View role="status" style={styles.panel}>
    <Spinner />
    <Text style={chatTexts.strong}>{kitText('Loading messages...')}</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, gap: 20, justifyContent: 'center' },
});
