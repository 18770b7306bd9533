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

/** The next word of somebody else, which may answer a message without quoting it */
const nextAfter = ({ state }: ChatChannel, { id, parent_id, user }: ChatMessage) => {
  const around = (parent_id ? state.threads.get(parent_id) : state.messages) ?? [];
  const place = around.findIndex((message) => message.id === id);
  if (place < 0) return undefined;
  const isNext = ({ type, user: writer, quoted_message_id }: ChatMessage) =>
    type === 'regular' && writer?.id !== user?.id && (quoted_message_id ?? id) === id;
  return around.slice(place + 1).find(isNext);
};

/**
 * Says that a message was changed, when, and whether what answers it here was said of the earlier text:
 * "done" below a dose, or a thumb up.
 */
export const EditedMark = ({ message, answer }: Props) => {
  const t = useText();
  const { channel } = useChannelContext();
  const { changing, edited_at, id } = message;
  const since = useHeard(channel, () => {
    if (answer) return isOfEarlierText(answer, message) ? 'editedSince' : undefined;
    const replies = channel.state.threads.get(id) ?? [];
    if (hasEarlierReactions(message) || replies.some((reply) => isOfEarlierText(reply, message)))
      return 'editedSince';
    const next = nextAfter(channel, message);
    return next && isOfEarlierText(next, message) ? 'editedLater' : undefined;
  });
  const time = edited_at && !changing ? momentText(edited_at, message) : '';
  const words = [t('Channel.edited'), time].filter(Boolean).join(' ');
  return (
    <Text style={[chatTexts.caption, since && { color: colors.black }]}>
      {since ? `${words}, ${t(`Channel.${since}`)}` : words}
    </Text>
  );
};
