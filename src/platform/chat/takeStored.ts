import { loseLine, type MessageWindow, merge, PAGE, settle, timeOf } from './messageWindow';
import type { ChatMessage, MessagePaging } from './records';
import { takePage } from './takePage';

/**
 * Adds newer messages from the phone's store. The store needn't contain messages that came directly
 * from the service, nor those after them, so note from where on some may be missing.
 */
const takeNewer = (
  window: MessageWindow,
  page: ChatMessage[],
  { id_gte, limit = PAGE }: MessagePaging,
  completeUntil: number,
): MessageWindow => {
  const last = window.messages.at(-1);
  if (last?.id !== id_gte) return window;
  const end = timeOf(last);
  const isJoined = page[0]?.id === id_gte;
  const sureUntil = isJoined ? Math.max(end, Math.min(completeUntil, timeOf(page.at(-1)))) : end;
  const { lostAfter = end } = window;
  return settle({
    ...window,
    messages: merge(window.messages, isJoined ? page.slice(1) : page),
    reachesNewest: page.length < limit,
    lostAfter: lostAfter < end ? lostAfter : sureUntil,
  });
};

/** Adds messages from the phone's store, to show until the service has answered. */
export const takeStored = (
  window: MessageWindow,
  page: ChatMessage[],
  paging: MessagePaging,
  completeUntil = Number.POSITIVE_INFINITY,
) =>
  paging.id_gte
    ? takeNewer(window, page, paging, completeUntil)
    : loseLine(takePage(window, page, { id_lt: paging.id_lt, limit: 0 }), completeUntil);
