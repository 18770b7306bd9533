/*
 * Draws a bar 50 high, with a line along its top and one fixed sentence. It takes no props and
 * reads no context, so whoever renders it has to decide who may write.
 */
import { StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { kitText } from '../texts/kitText';

/** Stands in the place of the composer for whoever may only read. */
export const SendMessageDisallowedIndicator = () => (
  <View style={[styles.bar, { backgroundColor: colors.white, borderTopColor: colors.border }]}>
    <Text style={styles.text}>{kitText("You can't send messages in this channel")}</Text>
  </View>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'center', borderTopWidth: 1, height: 50, justifyContent: 'center' },
  text: { ...chatTexts.reading, color: colors.grey_dark },
});
