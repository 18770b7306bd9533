/*
 * Draws the head of a thread: its parent as a message row and, below it, a strip with the number
 * of replies.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { Message } from '../message/Message';
import { isSingular } from '../texts/isSingular';

type Props = { parent: ChatMessage; isGroup: boolean };

/** The message that a thread answers, and how often it was answered */
export const ThreadHeader = ({ parent, isGroup }: Props) => {
  const t = useText();
  // A missing count is shown as 0. In most languages 1 takes `Channel.reply` while 0 and 2 take
  // `Channel.replies`; in Vietnamese `isSingular` holds for any number.
  const { reply_count = 0 } = parent;
  // The row is made by hand, as the parent has no neighbours here to be grouped with.
  return (
    <View style={styles.header}>
      <Message
        row={{ message: parent, groupStyle: 'single', readBy: 0, readAnewBy: 0 }}
        isGroup={isGroup}
      />
      <View style={[styles.strip, { backgroundColor: colors.bg_gradient_end }]}>
        <Text style={chatTexts.caption}>
          {`${reply_count} ${t(isSingular(reply_count) ? 'Channel.reply' : 'Channel.replies')}`}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  header: { paddingVertical: 8 },
  strip: { alignItems: 'center', height: 24, justifyContent: 'center', marginTop: 8 },
});
