import { isUnsent } from './isUnsent';
import { millisecondsOf } from './messageWindow';
import type { ChatMessage } from './records';

type Sent = Pick<ChatMessage, 'id' | 'created_at'>;

const inHex = (value: number, length: number) =>
  Math.floor(value).toString(16).padStart(length, '0');

/**
 * The id of a new message, made of its writer's and a random UUID. Between them stands the time of the
 * newest one, or of the last correction, that he has before him: he hasn't seen what comes while his own
 * waits for a connection, though the service takes that for read. It ends with the second in which he
 * wrote it.
 */
export const newMessageId = (
  writer: string | undefined,
  uuid: string,
  known: ChatMessage[],
  written: Date,
  corrected = 0,
) => {
  const last = known.findLast((message) => !isUnsent(message));
  const time = inHex(Math.max(Number(last?.created_at ?? 0), corrected), 12);
  const second = inHex(Number(written) / 1000, 8);
  const random = `7${uuid.slice(15, 19)}e${uuid.slice(20, 28)}`;
  return `${writer}-${time.slice(0, 8)}-${time.slice(8)}-${random}${second}`;
};

/** Up to when the writer of a message had read. With any other id, only the service knows. */
export const seenUntil = ({ id, created_at }: Sent) => {
  const [, start, end] = /(?:^|-)([\da-f]{8})-([\da-f]{4})-7/.exec(id) ?? [];
  const sent = millisecondsOf(created_at);
  return new Date(start ? Math.min(Number.parseInt(`${start}${end}`, 16), sent) : sent);
};

/** When a message was written, if its id tells. */
export const writtenAt = ({ id }: Pick<Sent, 'id'>) => {
  const [, second] = /-7[\da-f]{3}-e[\da-f]{3}-[\da-f]{4}([\da-f]{8})$/.exec(id) ?? [];
  return second ? new Date(Number.parseInt(second, 16) * 1000) : undefined;
};
