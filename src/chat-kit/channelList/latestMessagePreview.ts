import { translate } from '../../i18n/i18n';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { isNews } from '../../platform/chat/isNews';
import { isWaiting } from '../../platform/chat/isWaiting';
import type { ChatMessage } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { DAY, LOCAL_TIME } from '../../utils/timeFormats';
import { beginningOf } from '../message/parseText';
import { readMarksOf, saidAt } from '../messageList/readMarks';
import { splitAtMentions } from '../texts/mentions';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';

export const MessageReadStatus = {
  NOT_SENT_BY_CURRENT_USER: 0,
  UNREAD: 1,
  READ: 2,
  SENDING: 3,
  FAILED: 4,
} as const;

type Segment = { bold: boolean; text: string; isStruck?: boolean };

export type LatestMessagePreview = {
  /** The line in the order in which it is read */
  previews: Segment[];
  dateText: string;
  status: (typeof MessageReadStatus)[keyof typeof MessageReadStatus];
  /** While the text is being decrypted there is no line. */
  isDecrypted: boolean;
};

const MAX_LENGTH = 100;

/** The newest message, but for the service's own: a new name or member would hide what was last said. */
export const lastSaidIn = (channel: ChatChannel) => {
  const last = channel.lastMessage();
  const isCovered = last?.type === 'system' && channel.isUpToDate;
  return (isCovered && channel.state.messages.findLast(isNews)) || last;
};

/** The time of day for today, else the day */
export const dateTextOf = (message?: ChatMessage) => {
  if (!message) return '';
  const time = localTime(message.created_at);
  return time.format(time.isSame(localTime(), 'day') ? LOCAL_TIME : DAY);
};

/**
 * Whether anybody else has read it. One that has failed counts for the whole channel, or it would be
 * forgotten below what others write.
 */
export const readStatusOf = (
  message: ChatMessage | undefined,
  channel: ChatChannel,
  isEdited?: boolean,
) => {
  const { data, state, ownId } = channel;
  if (state.hasFailed) return MessageReadStatus.FAILED;
  if (message && isWaiting(message)) return MessageReadStatus.SENDING;
  if (!message || !channel.isOwn(message) || data.config?.read_events === false)
    return MessageReadStatus.NOT_SENT_BY_CURRENT_USER;
  const time = saidAt(message, isEdited);
  const isRead = readMarksOf(state, ownId).some((mark) => mark >= time);
  return isRead ? MessageReadStatus.READ : MessageReadStatus.UNREAD;
};

const senderOf = ({ user }: ChatMessage, isGroup: boolean, isOwn: boolean): Segment[] => {
  if (!user) return [];
  if (isOwn) return [{ bold: false, text: `${translate('common.you')}: ` }];
  const name = user.name || user.username || user.id;
  return isGroup ? [{ bold: true, text: `@${name}: ` }] : [];
};

/** Mentions stand out, and so does what was struck out. */
const segmentsOf = (text: string, { mentioned_users }: ChatMessage): Segment[] =>
  beginningOf(text, MAX_LENGTH)
    .flatMap(({ text: words, isStruck }) =>
      splitAtMentions(words.replace(/\s*\n\s*/g, ' '), mentioned_users).map((part, index) => ({
        bold: index % 2 === 1,
        text: part,
        isStruck,
      })),
    )
    .filter((part) => part.text);

const contentOf = (message: ChatMessage, text: string): Segment[] => {
  const plain = (line: string) => [{ bold: false, text: line }];
  if (text === SCREENSHOT_TEXT) return plain(translate('Channel.screenCaptureMessage'));
  if (text) return segmentsOf(text, message);
  if (message.command) return plain(`/${message.command}`);
  const { attachments = [] } = message;
  return plain(
    translate(attachments.length > 0 ? 'Channel.mediaAttachment' : 'Channel.emptyMessage'),
  );
};

/**
 * The latest message of a channel in one line. In a group it says who has written it: one of two
 * people may be called like a colleague.
 */
export const lineOf = (
  message: ChatMessage | undefined,
  text: string,
  isGroup: boolean,
  isOwn: boolean,
): Segment[] => {
  if (!message) return [{ bold: false, text: translate('Channel.emptyMessage') }];
  if (message.type === 'deleted')
    return [{ bold: false, text: translate('Channel.messageDeleted') }];
  return [...senderOf(message, isGroup, isOwn), ...contentOf(message, text)];
};
