import {
  isOlder,
  isSure,
  loseLine,
  type MessageWindow,
  merge,
  millisecondsOf,
  PAGE,
  putAside,
  settle,
  timeOf,
  without,
} from './messageWindow';
import type { ChatMessage, MessagePaging } from './records';

/**
 * Keeps the held version of a message if it is newer: an event may have changed it while the page
 * was on its way.
 */
const freshest = (page: ChatMessage[], { messages, apart }: MessageWindow) => {
  const held = new Map([...apart, ...messages].map((message) => [message.id, message]));
  return page.map((message) => {
    const known = held.get(message.id);
    return known && isOlder(message, known) ? known : message;
  });
};

/**
 * Replaces the loaded part by this page. The newest known message is kept apart, for the list of
 * channels.
 */
const replace = (
  window: MessageWindow,
  page: ChatMessage[],
  reach: { reachesFirst: boolean; reachesNewest: boolean },
) => {
  const last = timeOf(page.at(-1));
  const newer = window.reachesNewest ? window.messages.filter((held) => timeOf(held) > last) : [];
  const apart = reach.reachesNewest ? newer : newer.slice(-1);
  return putAside({ ...reach, messages: page, apart: window.apart }, apart);
};

/**
 * Ends the loaded part at this time and keeps the later messages apart, since some before them are
 * missing.
 */
const endAt = (window: MessageWindow, end: number): MessageWindow => {
  const isBehind = (message: ChatMessage) => timeOf(message) > end;
  return {
    messages: without(window.messages, isBehind),
    apart: merge(window.apart, window.messages.filter(isBehind)),
    reachesFirst: window.reachesFirst,
    reachesNewest: false,
  };
};

const takeNewest = (
  window: MessageWindow,
  page: ChatMessage[],
  isShort: boolean,
  staysInPlace: boolean,
) => {
  const { lostAfter = Number.POSITIVE_INFINITY } = window;
  const sure = new Set(window.messages.filter(isSure(window)).map(({ id }) => id));
  const isJoined = page.length === 0 || page.some(({ id }) => sure.has(id));
  if (!isJoined && staysInPlace && sure.size > 0) {
    const held = endAt(window, lostAfter);
    return { ...held, apart: merge(held.apart, page.slice(-1)), lostAfter: window.lostAfter };
  }
  if (!isJoined) return replace(window, page, { reachesFirst: isShort, reachesNewest: true });
  return settle({
    messages: merge(window.messages, page),
    apart: window.apart,
    reachesFirst: window.reachesFirst || isShort,
    reachesNewest: true,
  });
};

/**
 * Adds a page of newer messages. It begins with a message that we hold, so it can fill the gap left
 * by a lost connection.
 */
const takeNewer = (window: MessageWindow, page: ChatMessage[], isShort: boolean) => {
  const { lostAfter = Number.POSITIVE_INFINITY } = window;
  const closesGap = timeOf(page[0]) <= lostAfter;
  const held = closesGap && !isShort ? endAt(window, timeOf(page.at(-1))) : window;
  return settle({
    ...held,
    messages: merge(held.messages, page),
    reachesNewest: isShort || held.reachesNewest,
    lostAfter: closesGap ? undefined : window.lostAfter,
  });
};

export type PageUse = {
  /**
   * The doctor is reading: if the newest messages don't join the loaded part, keep that and add
   * them when he gets there.
   */
  staysInPlace?: boolean;
  /** The connection was lost after the request, so messages newer than this page may be missing. */
  isLate?: boolean;
  /** It comes from the phone, which keeps what `ReadStates` has made of the service's answer. */
  isStored?: boolean;
};

const join = (
  window: MessageWindow,
  page: ChatMessage[],
  { limit = PAGE, id_lt, id_gte, id_around, created_at_around }: MessagePaging,
  staysInPlace = false,
): MessageWindow => {
  const isShort = page.length < limit;
  const holds = (id: string) => window.messages.some((message) => message.id === id);

  if (id_around || created_at_around) {
    const middle = id_around
      ? timeOf(page.find(({ id }) => id === id_around))
      : millisecondsOf(created_at_around);
    const newer = page.filter((message) => timeOf(message) >= middle);
    const reachesNewest = newer.length < Math.ceil(limit / 2);
    return replace(window, page, { reachesFirst: isShort, reachesNewest });
  }
  if (id_lt) {
    // The message before which we asked is gone: another part was loaded meanwhile, or all was
    // deleted.
    if (!holds(id_lt)) return window;
    return settle({
      ...window,
      messages: merge(window.messages, page),
      reachesFirst: window.reachesFirst || isShort,
    });
  }
  if (id_gte) {
    const isEmpty = window.messages.length === 0;
    if (!isEmpty && !holds(id_gte)) return window;
    return takeNewer(window, page, isShort);
  }
  return takeNewest(window, page, isShort, staysInPlace);
};

/**
 * Adds a page from the service to the loaded part, or starts a new one if they don't join, so that
 * there is never an unnoticed gap.
 */
export const takePage = (
  window: MessageWindow,
  answer: ChatMessage[],
  paging: MessagePaging = {},
  { staysInPlace, isLate }: PageUse = {},
): MessageWindow => {
  const page = freshest(answer, window);
  const joined = join(window, page, paging, staysInPlace);
  const closesGap = window.lostAfter !== undefined && joined.lostAfter === undefined;
  return isLate && closesGap ? loseLine(joined, timeOf(page.at(-1))) : joined;
};
