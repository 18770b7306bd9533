import { Text } from 'react-native';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { DAY, LOCAL_TIME } from '../../utils/timeFormats';
import { chatTexts } from '../base/chatTexts';

const timeOf = ({ changing, created_at, edited_at }: ChatMessage) => {
  if (!edited_at || changing) return '';
  const time = localTime(edited_at);
  return time.format(time.isSame(created_at, 'day') ? LOCAL_TIME : `${LOCAL_TIME} ${DAY}`);
};

/**
 * Says that a message was changed, and when: "done" below a dose may have been said of the earlier
 * one.
 */
export const EditedMark = ({ message }: { message: ChatMessage }) => {
  const t = useText();
  return (
    <Text style={chatTexts.caption}>
      {[t('Channel.edited'), timeOf(message)].filter(Boolean).join(' ')}
    </Text>
  );
};
