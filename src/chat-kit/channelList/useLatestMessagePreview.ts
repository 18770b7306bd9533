import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useTimePassing } from '../../utils/useTimePassing';
import { useHeard } from '../base/useHeard';
import { useIsGroup } from '../channel/useIsGroup';
import { useDecryptedText, useWhyUnreadable } from '../message/useDecryptedText';
import {
  dateTextOf,
  type LatestMessagePreview,
  lastSaidIn,
  lineOf,
  readStatusOf,
} from './latestMessagePreview';

/** The newest message of a channel for its row. */
export const useLatestMessagePreview = (channel: ChatChannel): LatestMessagePreview => {
  const t = useText();
  useTimePassing('day');
  const message = useHeard(channel, () => lastSaidIn(channel));
  const isGroup = useIsGroup(channel);
  const decrypted = useDecryptedText(channel, message);
  const isEdited = decrypted && 'text' in decrypted && decrypted.isEdited;
  const status = useHeard(channel, () => readStatusOf(message, channel, isEdited));
  const failure = decrypted && 'failure' in decrypted ? decrypted.failure : undefined;
  const whyUnreadable = t(useWhyUnreadable(channel, failure));

  const text = decrypted && 'text' in decrypted ? decrypted.text : failure && whyUnreadable;
  const isOwn = !!message && channel.isOwn(message);
  return {
    dateText: dateTextOf(message),
    status,
    isDecrypted: text !== undefined,
    previews: text === undefined ? [] : lineOf(message, text, isGroup, isOwn),
  };
};
