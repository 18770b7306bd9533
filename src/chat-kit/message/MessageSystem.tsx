/*
 * Shows a system message as capitals with the date and time below, centred between two thin lines.
 * It uses no channel or reader state. A message without text still shows when it came.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { DAY, LOCAL_TIME } from '../../utils/timeFormats';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';

/** What the service itself says, to everybody and unencrypted */
export const MessageSystem = ({ message }: { message: ChatMessage }) => {
  // Used on both sides of the text.
  const line = [styles.line, { backgroundColor: colors.grey_whisper }];
  return (
    <View style={styles.row}>
      <View style={line} />
      <View style={styles.texts}>
        <Text style={styles.text}>{message.text?.toLocaleUpperCase()}</Text>
        <Text style={styles.text}>
          {localTime(message.created_at).format(`${DAY} ${LOCAL_TIME}`)}
        </Text>
      </View>
      <View style={line} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', paddingBottom: 10 },
  line: { flex: 1, height: 0.5 },
  texts: { flex: 3, paddingTop: 10 },
  text: { ...chatTexts.caption, textAlign: 'center' },
});
