import { Text } from 'react-native';
import { useText } from '../../i18n/useText';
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
 * Says that a message was changed, when, and whether what answers it here was said of the earlier text:
 * "done" below a dose, or a thumb up.
 */
export const EditedMark = ({ message, answer }: Props) => {
  const t = useText();
  const { channel } = useChannelContext();
  const { changing, edited_at, id } = message;
  const isSince = useHeard(channel, () => {
    if (answer) return isOfEarlierText(answer, message);
    const replies = channel.state.threads.get(id) ?? [];
    return hasEarlierReactions(message) || replies.some((reply) => isOfEarlierText(reply, message));
  });
  const time = edited_at && !changing ? momentText(edited_at, message) : '';
  const words = [t('Channel.edited'), time].filter(Boolean).join(' ');
  return (
    <Text style={[chatTexts.caption, isSince && { color: colors.black }]}>
      {isSince ? `${words}, ${t('Channel.editedSince')}` : words}
    </Text>
  );
};
