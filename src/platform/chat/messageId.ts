import { isUnsent } from './isUnsent';
import { millisecondsOf } from './messageWindow';
import type { ChatMessage } from './records';

/**
 * The id of a new message: its writer's and a UUID that begins with the time of the newest one that he has
 * before him. He hasn't seen what comes while his own waits for a connection, though the service takes
 * that for read.
 */
export const newMessageId = (writer: string | undefined, uuid: string, known: ChatMessage[]) => {
  const last = known.findLast((message) => !isUnsent(message));
  const time = Number(last?.created_at ?? 0)
    .toString(16)
    .padStart(12, '0');
  return `${writer}-${time.slice(0, 8)}-${time.slice(8)}-7${uuid.slice(15)}`;
};

/** Up to when the writer of a message had read. With any other id, only the service knows. */
export const seenUntil = ({ id, created_at }: Pick<ChatMessage, 'id' | 'created_at'>) => {
  const [, start, end] = /(?:^|-)([\da-f]{8})-([\da-f]{4})-7/.exec(id) ?? [];
  const sent = millisecondsOf(created_at);
  return new Date(start ? Math.min(Number.parseInt(`${start}${end}`, 16), sent) : sent);
};
