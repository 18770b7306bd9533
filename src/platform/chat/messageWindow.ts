import { isUnsent } from './isUnsent';
import type { ChatMessage, Time } from './records';

/**
 * The part of a channel's history that is loaded. It holds only messages that the service has;
 * unsent ones are kept elsewhere (`own` in `ChannelState`). Its lists are replaced, never changed
 * in place.
 */
export type MessageWindow = {
  /** The loaded part, oldest first, without gaps except after `lostAfter` */
  readonly messages: ChatMessage[];
  /**
   * Newer messages that we know but that don't join the loaded part yet, because those between are
   * missing
   */
  readonly apart: ChatMessage[];
  readonly reachesFirst: boolean;
  readonly reachesNewest: boolean;
  /**
   * After this time (in milliseconds) messages may be missing: the connection was lost then, or the
   * phone's store is complete only up to it.
   */
  readonly lostAfter?: number;
};

export const emptyWindow: MessageWindow = {
  messages: [],
  apart: [],
  reachesFirst: false,
  reachesNewest: true,
};

/** The page size when the caller gives none */
export const PAGE = 30;

export const millisecondsOf = (time?: Time) =>
  time instanceof Date ? time.getTime() : time ? new Date(time).getTime() : 0;
export const timeOf = (message?: ChatMessage) => millisecondsOf(message?.created_at);

/** Merges two lists by time. An added message replaces one with the same id. */
export const merge = (held: ChatMessage[], added: ChatMessage[]) => {
  if (added.length === 0) return held;
  const byId = new Map(added.map((message) => [message.id, message]));
  const others = held.filter(({ id }) => !byId.has(id));
  const all = [...others, ...byId.values()];
  const isOrdered = added.length === 1 && timeOf(others.at(-1)) <= timeOf(added[0]);
  return isOrdered ? all : all.sort((a, b) => timeOf(a) - timeOf(b));
};

/** Moves messages from `apart` into the loaded part if that now covers their time. */
export const settle = (window: MessageWindow): MessageWindow => {
  const { messages, apart, reachesFirst, reachesNewest } = window;
  const from = reachesFirst || messages.length === 0 ? 0 : timeOf(messages[0]);
  const to = reachesNewest ? Number.POSITIVE_INFINITY : timeOf(messages.at(-1));
  const isWithin = (message: ChatMessage) => timeOf(message) >= from && timeOf(message) <= to;
  const inside = apart.filter(isWithin);
  if (inside.length === 0) return window;
  const missing = inside.filter(({ id }) => !messages.some((message) => message.id === id));
  return {
    ...window,
    messages: merge(messages, missing),
    apart: apart.filter((message) => !isWithin(message)),
  };
};

export const putAside = (window: MessageWindow, messages: ChatMessage[]) =>
  settle({ ...window, apart: merge(window.apart, messages) });

export const without = (messages: ChatMessage[], isGone: (message: ChatMessage) => boolean) =>
  messages.some(isGone) ? messages.filter((message) => !isGone(message)) : messages;

export const remove = (window: MessageWindow, isGone: (message: ChatMessage) => boolean) => ({
  ...window,
  messages: without(window.messages, isGone),
  apart: without(window.apart, isGone),
});

/** The number of known messages, in the loaded part or apart */
export const sizeOf = ({ messages, apart }: MessageWindow) => messages.length + apart.length;

/**
 * Adds a new message. This is the most frequent change, so it searches the list only once. A
 * message that is already there stays as it is: this may be a late answer to our own request, and
 * the held one may be newer.
 */
export const arrive = (window: MessageWindow, message: ChatMessage) => {
  const { messages, apart, reachesNewest } = window;
  const isHeld = ({ id }: ChatMessage) => id === message.id;
  const held = messages.find(isHeld) ?? apart.find(isHeld);
  if (held) return isUnsent(held) ? putAside(remove(window, isHeld), [message]) : window;
  const isLast = reachesNewest && timeOf(messages.at(-1)) <= timeOf(message);
  return isLast ? { ...window, messages: [...messages, message] } : putAside(window, [message]);
};

/** Adds a message that was missed, if its place is between loaded ones. */
export const fillIn = (window: MessageWindow, message: ChatMessage) => {
  const { messages } = window;
  const time = timeOf(message);
  const isBetween = timeOf(messages[0]) <= time && time <= timeOf(messages.at(-1));
  if (!isBetween || messages.some(({ id }) => id === message.id)) return window;
  return { ...window, messages: merge(messages, [message]) };
};

/**
 * Whether we know a newer version of a message than this one, which may have been on its way for
 * longer. An answer in its thread raises only its count, not its time.
 */
export const isOlder = (message: ChatMessage, held: ChatMessage) => {
  const later = millisecondsOf(held.updated_at) - millisecondsOf(message.updated_at);
  return later > 0 || (later === 0 && (held.reply_count ?? 0) > (message.reply_count ?? 0));
};

/**
 * An older version of a held message is ignored. So is "failed" for one that has arrived: then only
 * the answer was lost.
 */
const isOutdated = (message: ChatMessage, held: ChatMessage) =>
  (isUnsent(message) && !isUnsent(held)) || isOlder(message, held);

const renewed = (messages: ChatMessage[], message: ChatMessage) =>
  messages.some(({ id, quoted_message }) => [id, quoted_message?.id].includes(message.id))
    ? messages.map((held) => {
        if (held.id === message.id) return isOutdated(message, held) ? held : message;
        const isQuoted = held.quoted_message?.id === message.id;
        return isQuoted ? { ...held, quoted_message: message } : held;
      })
    : messages;

/** Replaces a changed message, also where others quote it. */
export const renew = (window: MessageWindow, message: ChatMessage): MessageWindow => ({
  ...window,
  messages: renewed(window.messages, message),
  apart: renewed(window.apart, message),
});

/** Notes that messages may be missing from now on, or since an earlier time. */
export const loseLine = (
  window: MessageWindow,
  since = Number.POSITIVE_INFINITY,
): MessageWindow => ({
  ...window,
  lostAfter: Math.min(window.lostAfter ?? timeOf(window.messages.at(-1)), since),
});

/** Returns a test: whether all messages before this one are known, so that there is no gap. */
export const isSure =
  ({ lostAfter = Number.POSITIVE_INFINITY }: MessageWindow) =>
  (message: ChatMessage) =>
    timeOf(message) <= lostAfter;

/**
 * Adds the doctor's unsent messages. Those being sent stand at the end; failed ones stand at their
 * time, if that part is loaded.
 */
export const withOwn = ({ messages, reachesFirst }: MessageWindow, own: ChatMessage[]) => {
  const from = reachesFirst ? 0 : timeOf(messages[0]);
  const waiting = own.filter(({ status }) => status === 'sending');
  const others = own.filter((message) => !waiting.includes(message) && timeOf(message) >= from);
  return [...merge(messages, others), ...waiting];
};

/** The newest known message, in the loaded part or apart */
export const lastOf = ({ messages, apart }: MessageWindow) => {
  const [inside, outside] = [messages.at(-1), apart.at(-1)];
  return timeOf(outside) > timeOf(inside) ? outside : inside;
};
