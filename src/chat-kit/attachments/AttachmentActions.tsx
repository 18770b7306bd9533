/*
 * Draws a row of buttons for the actions of an attachment, and hands a pressed one to the answer
 * function that useServiceButtons makes for the message. Without actions it draws nothing.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { type Action, useServiceButtons } from './useServiceButtons';

type Props = { message: ChatMessage; actions?: Action[] };

/** The answers that the service offers under an attachment */
export const AttachmentActions = ({ message, actions = [] }: Props) => {
  const answer = useServiceButtons(message);
  // This return must stay below the hook: React needs the same hooks on each render, also when the
  // actions come or go with an update.
  if (actions.length === 0) return null;
  return (
    <View style={styles.row}>
      {actions.map((action) => {
        const isPrimary = action.style === 'primary';
        // Both looks have a border of 1, here a transparent one, so that primary and other buttons
        // are equally large.
        const look = isPrimary
          ? { backgroundColor: colors.accent_blue, borderColor: colors.border }
          : { backgroundColor: colors.white, borderColor: 'transparent' };
        return (
          <Pressable
            key={action.value}
            role="button"
            onPress={() => answer(action)}
            style={[styles.button, look]}
          >
            <Text style={[chatTexts.text, { color: isPrimary ? colors.white : colors.black }]}>
              {action.text}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, justifyContent: 'space-between', paddingVertical: 4 },
  button: {
    borderRadius: 20,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
  },
});
