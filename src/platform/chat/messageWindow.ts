import { isUnsent } from './isUnsent';
import type { ChatMessage, Time } from './records';

/**
 * The loaded part of a channel, as the service knows it: what hasn't been sent has no place in it.
 * None of its lists is ever changed in place.
 */
export type MessageWindow = {
  /** Oldest first, none missing in between */
  readonly messages: ChatMessage[];
  /** The newest ones, while the loaded part ends earlier */
  readonly apart: ChatMessage[];
  readonly reachesFirst: boolean;
  readonly reachesNewest: boolean;
  /**
   * Between the messages behind this time some may be missing: the line was lost then, or that is how
   * far the phone's store is complete.
   */
  readonly lostAfter?: number;
};

export const emptyWindow: MessageWindow = {
  messages: [],
  apart: [],
  reachesFirst: false,
  reachesNewest: true,
};

/** The size of a page where the caller names none */
export const PAGE = 30;

export const millisecondsOf = (time?: Time) =>
  time instanceof Date ? time.getTime() : time ? new Date(time).getTime() : 0;
export const timeOf = (message?: ChatMessage) => millisecondsOf(message?.created_at);

/** In the order of their times; a message takes the place of one with the same id. */
export const merge = (held: ChatMessage[], added: ChatMessage[]) => {
  if (added.length === 0) return held;
  const byId = new Map(added.map((message) => [message.id, message]));
  const others = held.filter(({ id }) => !byId.has(id));
  const all = [...others, ...byId.values()];
  const isOrdered = added.length === 1 && timeOf(others.at(-1)) <= timeOf(added[0]);
  return isOrdered ? all : all.sort((a, b) => timeOf(a) - timeOf(b));
};

/** Lets those in that lie within the loaded part by now. */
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

/** How many messages are known, loaded or not */
export const sizeOf = ({ messages, apart }: MessageWindow) => messages.length + apart.length;

/**
 * Somebody has just written it. That happens most, so it goes through the messages only once. What is
 * told again, as by the late answer to whoever has sent it, may have been answered since.
 */
export const arrive = (window: MessageWindow, message: ChatMessage) => {
  const { messages, apart, reachesNewest } = window;
  const isHeld = ({ id }: ChatMessage) => id === message.id;
  const held = messages.find(isHeld) ?? apart.find(isHeld);
  if (held) return isUnsent(held) ? putAside(remove(window, isHeld), [message]) : window;
  const isLast = reachesNewest && timeOf(messages.at(-1)) <= timeOf(message);
  return isLast ? { ...window, messages: [...messages, message] } : putAside(window, [message]);
};

/** What has arrived can't fail any more, though its answer got lost. */
const isOutdated = (message: ChatMessage, held: ChatMessage) =>
  (isUnsent(message) && !isUnsent(held)) ||
  millisecondsOf(held.updated_at) > millisecondsOf(message.updated_at);

const renewed = (messages: ChatMessage[], message: ChatMessage) =>
  messages.some(({ id, quoted_message }) => [id, quoted_message?.id].includes(message.id))
    ? messages.map((held) => {
        if (held.id === message.id) return isOutdated(message, held) ? held : message;
        const isQuoted = held.quoted_message?.id === message.id;
        return isQuoted ? { ...held, quoted_message: message } : held;
      })
    : messages;

/** A held message has changed, and with it those that quote it. */
export const renew = (window: MessageWindow, message: ChatMessage): MessageWindow => ({
  ...window,
  messages: renewed(window.messages, message),
  apart: renewed(window.apart, message),
});

/** Nobody hears what comes from now on, and nobody has since the given time. */
export const loseLine = (
  window: MessageWindow,
  since = Number.POSITIVE_INFINITY,
): MessageWindow => ({
  ...window,
  lostAfter: Math.min(window.lostAfter ?? timeOf(window.messages.at(-1)), since),
});

/** Tells the messages before which none is missing from the others. */
export const isSure =
  ({ lostAfter = Number.POSITIVE_INFINITY }: MessageWindow) =>
  (message: ChatMessage) =>
    timeOf(message) <= lostAfter;

/**
 * With what was written here: on its way it stands behind all others, and once it is refused at its
 * time, as soon as the doctor gets there.
 */
export const withOwn = ({ messages, reachesFirst }: MessageWindow, own: ChatMessage[]) => {
  const from = reachesFirst ? 0 : timeOf(messages[0]);
  const waiting = own.filter(({ status }) => status === 'sending');
  const others = own.filter((message) => !waiting.includes(message) && timeOf(message) >= from);
  return [...merge(messages, others), ...waiting];
};

/** The newest one that is known, also while the loaded part ends earlier. */
export const lastOf = ({ messages, apart }: MessageWindow) => {
  const [inside, outside] = [messages.at(-1), apart.at(-1)];
  return timeOf(outside) > timeOf(inside) ? outside : inside;
};
