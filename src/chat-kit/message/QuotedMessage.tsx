/*
 * Puts a Reply inside one Pressable, so the whole preview acts as a single button: its tap handler
 * comes from useGoTo, and a long press is left to the caller.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { Reply } from './Reply';
import { useGoTo } from './useGoTo';

type Props = { message: ChatMessage; onLongPress?: () => void };

/** What a message answers; a touch leads to it. */
export const QuotedMessage = ({ message, onLongPress }: Props) => (
  <Pressable
    role="button"
    onPress={useGoTo(message)}
    onLongPress={onLongPress}
    style={styles.quote}
  >
    <Reply message={message} />
  </Pressable>
);

const styles = StyleSheet.create({ quote: { marginVertical: 4, minHeight: 44 } });
