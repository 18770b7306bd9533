/*
 * Draws a message outside its conversation: its author, the channel's name if it has one, a line
 * of the text and the time. The text is decrypted through the channel that the message names, and
 * a press opens that channel at this very message.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useClient } from '../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { Avatar } from '../../../chat-kit/message/Avatar';
import { brief } from '../../../chat-kit/message/markdown';
import { useDecryptedText, useWhyUnreadable } from '../../../chat-kit/message/useDecryptedText';
import { userName } from '../../../chat-kit/texts/userName';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatMessage } from '../../../platform/chat/records';
import { localTime } from '../../../utils/dates';
import { FontPicker } from '../../../utils/FontPicker';
import { DAY, DAY_OF_YEAR, PLAIN_TIME } from '../../../utils/timeFormats';

/**
 * The nearer the message, the finer the time. If it is 15:00 on 10 March, a message of 9:00 that
 * day gets PLAIN_TIME, one of 5 March gets DAY_OF_YEAR, and one of 14:00 on 3 March gets DAY,
 * being over a week old. The same day has to be tested first, since it also lies within the week.
 */
const timeOf = ({ created_at }: ChatMessage) => {
  const time = localTime(created_at);
  if (time.isSame(localTime(), 'day')) return time.format(PLAIN_TIME);
  const isRecent = time.isAfter(localTime().subtract(1, 'week'));
  return time.format(isRecent ? DAY_OF_YEAR : DAY);
};

export const MessageSearchRow = ({ message }: { message: ChatMessage }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { user, channel } = message;
  // The hooks below need a channel on each render, so a message without one asks for the empty id
  // instead of returning early.
  const source = useClient().channel('messaging', channel?.id ?? '');
  const decrypted = useDecryptedText(source, message);
  const failure = decrypted && 'failure' in decrypted ? decrypted.failure : undefined;
  const whyUnreadable = t(useWhyUnreadable(source, failure));
  // Three outcomes: the decrypted text, the reason why it cannot be read, or undefined while there
  // is neither. The last is drawn as an empty line, so the row is there before its text.
  const text = decrypted && 'text' in decrypted ? decrypted.text : failure && whyUnreadable;

  return (
    <Pressable
      role="button"
      onPress={() => navigate('ChannelScreen', { channelId: channel?.id, messageId: message.id })}
      style={[styles.row, { borderBottomColor: colors.border }]}
    >
      <Avatar size={40} image={user?.image} name={user?.name} online={user?.online} />
      <View style={styles.lines}>
        <Text numberOfLines={1} style={chatTexts.text}>
          <Text style={styles.bold}>{`${userName(user)} `}</Text>
          {channel?.name ? (
            <>
              {`${t('common.in')} `}
              <Text style={styles.bold}>{channel.name}</Text>
            </>
          ) : null}
        </Text>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.text}>
            {brief(text ?? '')}
          </Text>
          <Text style={chatTexts.quiet}>{timeOf(message)}</Text>
        </View>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 8,
    paddingVertical: 12,
  },
  lines: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  bold: { fontFamily: FontPicker.Inter.semiBold },
  text: { ...chatTexts.quiet, flex: 1 },
});
