import { Text } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { momentText } from './momentText';

/**
 * Says that a message was changed, and when: "done" below a dose may have been said of the earlier
 * one.
 */
export const EditedMark = ({ message }: { message: ChatMessage }) => {
  const t = useText();
  const { changing, edited_at } = message;
  const time = edited_at && !changing ? momentText(edited_at, message) : '';
  return (
    <Text style={chatTexts.caption}>{[t('Channel.edited'), time].filter(Boolean).join(' ')}</Text>
  );
};
