import { isNews } from '../../platform/chat/isNews';
import { isUnread } from '../../platform/chat/isUnread';
import type { ChatMessage } from '../../platform/chat/records';
import { saidAt } from '../messageList/readMarks';

type GroupStyle = 'top' | 'middle' | 'bottom' | 'single';

/** A message with its place among its neighbours */
export type MessageRow = {
  message: ChatMessage;
  /** The first of a day carries the day. */
  dateSeparator?: Date;
  /** What the doctor hasn't seen begins here. */
  isFirstUnread?: boolean;
  groupStyle: GroupStyle;
  /** By how many others */
  readBy: number;
  /** By how many of them since it was last changed: a corrected text is another one. */
  readAnewBy: number;
};

const timeOf = ({ created_at }: ChatMessage) => new Date(created_at);

const dayOf = (message?: ChatMessage) => message && timeOf(message).toDateString();

const standsAlone = ({ type }: ChatMessage) =>
  type === 'system' || type === 'error' || type === 'deleted';

/** As the conversation shows it */
const minuteOf = (message: ChatMessage) => Math.floor(timeOf(message).getTime() / 60_000);

/** Whether two neighbours belong to one run of a sender, which shows one time for all of it. */
const belongTogether = (one?: ChatMessage, other?: ChatMessage) =>
  !!one?.user?.id &&
  one.user.id === other?.user?.id &&
  !standsAlone(one) &&
  !standsAlone(other) &&
  minuteOf(one) === minuteOf(other);

const styleOf = (isTop: boolean, isBottom: boolean): GroupStyle => {
  if (isTop) return isBottom ? 'single' : 'top';
  return isBottom ? 'bottom' : 'middle';
};

/**
 * "Read" marks say nothing about replies that are only in a thread: whoever reads the channel hasn't
 * seen them.
 */
const countReaders = (message: ChatMessage, readMarks: number[], isEdited: boolean) => {
  const time = saidAt(message, isEdited);
  return isNews(message) ? readMarks.filter((mark) => mark >= time).length : 0;
};

/** How the conversation shows its messages, the oldest first. */
export const messageRows = (
  messages: ChatMessage[],
  /** Up to when each of the others has read */
  readMarks: number[],
  ownId?: string,
  unreadSince?: Date | null,
): MessageRow[] => {
  const firstUnread =
    unreadSince && messages.find((message) => isUnread(message, unreadSince, ownId));
  return messages.map((message, index) => {
    const previous = messages[index - 1];
    const time = timeOf(message);
    // The service's own notices tell their day themselves.
    const beginsDay = dayOf(previous) !== time.toDateString() && message.type !== 'system';
    return {
      message,
      dateSeparator: beginsDay ? time : undefined,
      isFirstUnread: message === firstUnread,
      groupStyle: styleOf(
        !belongTogether(previous, message),
        !belongTogether(message, messages[index + 1]),
      ),
      readBy: countReaders(message, readMarks, false),
      readAnewBy: countReaders(message, readMarks, true),
    };
  });
};
