import { TranslatedText } from '../../Components/texts/TranslatedText';
import { writtenAt } from '../../platform/chat/messageId';
import { millisecondsOf } from '../../platform/chat/messageWindow';
import type { ChatMessage } from '../../platform/chat/records';
import { chatTexts } from '../base/chatTexts';
import { momentText } from './momentText';

/** In milliseconds: phones' clocks are off by as much, and it changes little. */
const SOON = 2 * 60_000;

/**
 * When a message was written that has waited for a connection. The service knows only when it arrived,
 * and "10 units now" may be hours old. It is his word alone: a warning could be dated before the harm.
 */
export const LateMark = ({ message }: { message: ChatMessage }) => {
  const written = writtenAt(message);
  if (!written || millisecondsOf(message.created_at) - Number(written) < SOON) return null;
  return (
    <TranslatedText
      tx="Channel.writtenAt"
      option={{ time: momentText(written, message) }}
      style={chatTexts.caption}
    />
  );
};
