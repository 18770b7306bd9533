import { Text } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from '../channel/ChannelContext';
import { hasEarlierReactions, isOfEarlierText } from './isOfEarlierText';
import { momentText } from './momentText';

type Props = {
  message: ChatMessage;
  /** The one that quotes it here */
  answer?: ChatMessage;
};

/**
 * Whether anybody has reacted to a message before its last correction, or answered it, also by a thumb up
 * for what stands in its thread.
 */
const isAnswered = (
  { state }: ChatChannel,
  message: ChatMessage,
  edited_at = message.edited_at,
) => {
  const { id, latest_reactions, user } = message;
  const replies = state.threads.get(id) ?? [];
  // Most have neither, and there may be hundreds.
  if (!latest_reactions?.length && replies.length === 0) return false;
  const corrected = { edited_at, user };
  return (
    replies.some((reply) => isOfEarlierText(reply, corrected)) ||
    [message, ...replies].some((one) => hasEarlierReactions({ ...one, ...corrected }))
  );
};

/**
 * Whether somebody else had written on before. His next word may answer a message without quoting it, and
 * so may a thumb up for what its author has said after it: "4 units", "Do you agree?"
 */
const isFollowed = (channel: ChatChannel, corrected: ChatMessage) => {
  const { id, edited_at, parent_id, user } = corrected;
  const { messages, threads } = channel.state;
  const around = (parent_id ? threads.get(parent_id) : messages) ?? [];
  const place = around.findIndex((message) => message.id === id);
  if (place < 0) return false;
  const said = new Set([id]);
  for (const message of around.slice(place + 1)) {
    const { type, quoted_message_id = id } = message;
    if (message.user?.id === user?.id) {
      if (isAnswered(channel, message, edited_at)) return true;
      said.add(message.id);
    } else if (type === 'regular' && said.has(quoted_message_id))
      return isOfEarlierText(message, corrected);
  }
  return false;
};

/**
 * Says that a message was changed, when, and whether what answers it here was said of the earlier text:
 * "done" below a dose, or a thumb up.
 */
export const EditedMark = ({ message, answer }: Props) => {
  const t = useText();
  const { channel } = useChannelContext();
  const { changing, edited_at } = message;
  const since = useHeard(channel, () => {
    if (answer && isOfEarlierText(answer, message)) return 'editedSince';
    // Who quotes himself, as in "Do you agree?", is answered there.
    const said = answer ? { ...answer, edited_at } : message;
    if (isAnswered(channel, said)) return 'editedSince';
    return isFollowed(channel, said) ? 'editedLater' : undefined;
  });
  const time = edited_at && !changing ? momentText(edited_at, message) : '';
  const words = [t('Channel.edited'), time].filter(Boolean).join(' ');
  return (
    <Text style={[chatTexts.caption, since && { color: colors.black }]}>
      {since ? `${words}, ${t(`Channel.${since}`)}` : words}
    </Text>
  );
};
