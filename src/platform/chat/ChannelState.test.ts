/*
 * Feeds a `ChannelState` messages, pages and lost lines in chosen orders and checks what it shows
 * and what it knows about gaps, threads and corrections. Tests start from `opened`, with 7, 8 and
 * 9 loaded. A message takes its id and its time from the same minute, so the lists that `shown`
 * makes read as timelines. Steps within a test build on each other.
 */
import { ChannelState } from './ChannelState';
import type { ChatMessage, MessagePaging } from './records';

const me = { id: '1' };

/** By its minute */
const message = (minute: number, changes?: Partial<ChatMessage>): ChatMessage => ({
  id: `${minute}`,
  type: 'regular',
  created_at: new Date(minute * 60_000),
  ...changes,
});
const mine = (minute: number, status: ChatMessage['status']) =>
  message(minute, { user: me, status });

const opened = () => {
  const state = new ChannelState(() => me.id);
  const load = (minutes: number[], paging: MessagePaging = { limit: 3 }) =>
    state.load(
      { channel: {} as never, messages: minutes.map((minute) => message(minute)) },
      paging,
    );
  load([7, 8, 9]);
  return { state, load };
};

/**
 * A received message becomes its bare number, another one its id and status, as in `10 sending`.
 * `message` sets no status, so the numbers also prove that the state fills in `received`.
 */
const shown = ({ messages }: ChannelState) =>
  messages.map(({ id, status }) => (status === 'received' ? Number(id) : `${id} ${status}`));

it('shows what is on its way behind the others, and at its time once it is refused', () => {
  const { state, load } = opened();
  state.arrive(mine(10, 'sending'));
  state.arrive(message(11));
  expect(shown(state)).toEqual([7, 8, 9, 11, '10 sending']);
  // Only the status changes, and minute 10 now counts: the message moves between 9 and 11, and 11
  // is the last one.
  state.renew(mine(10, 'failed'));
  expect(shown(state)).toEqual([7, 8, 9, '10 failed', 11]);
  expect([state.lastMessage?.id, state.hasFailed]).toEqual(['11', true]);

  // The new page doesn't connect with 11, so it takes the place of the loaded part. Message 10 is
  // older than 28 and isn't shown, yet `hasFailed` must still report it. With the page before 28
  // its place is loaded again.
  state.loseLine();
  load([28, 29, 30]);
  expect([shown(state), state.hasFailed]).toEqual([[28, 29, 30], true]);
  load([8, 9, 11, 12], { limit: 4, id_lt: '28' });
  expect(shown(state)).toEqual([8, 9, '10 failed', 11, 12, 28, 29, 30]);
  load([1, 2, 3, 4], { limit: 4, id_around: '3' });
  expect(shown(state)).toEqual([1, 2, 3, 4, '10 failed']);
  state.truncate(new Date());
  expect(shown(state)).toEqual(['10 failed']);

  state.arrive(mine(31, 'sending'));
  state.removeMessage({ id: '10' });
  expect([shown(state), state.hasFailed]).toEqual([['31 sending'], false]);
});

it('knows a message by any id, and only texts for its text', () => {
  const { state } = opened();
  // In a plain object used as a map, the id `constructor` would find an inherited member.
  state.arrive({ ...message(10), id: 'constructor', text: { a: 1 } as never });
  expect(state.hasFailedIn('constructor')).toBe(false);
  expect(state.lastMessage).toMatchObject({ id: 'constructor', text: undefined });
});

it('shows answers in a thread in the same order', () => {
  const { state } = opened();
  const answer = { parent_id: '7' };
  for (const minute of [11, 12]) state.arrive({ ...mine(minute, 'sending'), ...answer });
  state.arrive(message(13, answer));
  // The received copy of reply 11 carries minute 14, so it stands behind 13, while 12 is still on
  // its way and stays last.
  state.arrive({ ...mine(14, 'received'), ...answer, id: '11' });
  const ids = () => state.threads.get('7')?.map(({ id }) => id);
  expect(ids()).toEqual(['13', '11', '12']);
  state.renew({ ...mine(12, 'failed'), ...answer });
  expect(ids()).toEqual(['12', '13', '11']);

  // Sent replies are dropped and the failed one is kept. A thread counts as loaded from its start,
  // so 12 shows before 28, unlike an old failed message in the channel.
  state.loseLine();
  state.loadReplies('7', [message(28, answer), message(29, answer)], { limit: 2 });
  expect(ids()).toEqual(['12', '28', '29']);
});

it('never lets an own message go between sending and loading it, and shows it once', () => {
  const { state, load } = opened();
  load([1, 2, 3, 4], { limit: 4, id_around: '3' });
  state.arrive(mine(10, 'sending'));
  expect(shown(state)).toEqual([1, 2, 3, 4, '10 sending']);
  // The loaded part ends at 4 and can't take 10, so the state holds it among the own messages
  // until a page contains it.
  state.arrive(mine(10, 'received'));
  expect(shown(state)).toEqual([1, 2, 3, 4, 10]);
  load([4, 7, 8, 9, 10, 11], { limit: 30, id_gte: '4' });
  expect(shown(state)).toEqual([1, 2, 3, 4, 7, 8, 9, 10, 11]);
});

it('takes no message for complete that came after a line was lost, however late the answer', () => {
  const { state } = opened();
  const answer = (minutes: number[], isLate: boolean) =>
    state.load(
      { channel: {} as never, messages: minutes.map((minute) => message(minute)) },
      { limit: 3 },
      { isLate, staysInPlace: true },
    );
  // The late answer vouches for messages up to 10, but not for 20, which came after the loss. The
  // next page reaches back only to 18, so a gap remains; the reader stays in place with 7 to 10.
  state.loseLine();
  answer([8, 9, 10], true);
  state.arrive(mine(20, 'received'));
  expect([state.lastSure?.id, state.firstUnsure?.id]).toEqual(['10', '20']);
  answer([18, 19, 20], false);
  expect([shown(state), state.isUpToDate]).toEqual([[7, 8, 9, 10], false]);

  const other = opened().state;
  other.load({ channel: {} as never, messages: [message(9)] }, { limit: 3 }, { isLate: true });
  expect(other.isBehind).toBe(false);
});

it('takes no failure for a message that has arrived though its answer was lost', () => {
  const { state } = opened();
  state.arrive(mine(10, 'sending'));
  state.arrive(mine(10, 'received'));
  // Both ways in must ignore the failure, or a message that others can already read would stand
  // there as failed.
  state.renew(mine(10, 'failed'));
  state.arrive(mine(10, 'failed'));
  expect(shown(state)).toEqual([7, 8, 9, 10]);

  const reply = (status: ChatMessage['status']) => ({ ...mine(11, status), parent_id: '7' });
  state.arrive(reply('received'));
  state.arrive(reply('sending'));
  expect(state.threads.get('7')).toMatchObject([{ id: '11', status: 'received' }]);
});

it('keeps the answers that came before the service had confirmed the message', () => {
  const { state } = opened();
  state.arrive(mine(10, 'sending'));
  state.arrive(message(10, { user: me }));
  state.renew(message(10, { user: me, reply_count: 2 }));
  // This copy has no `reply_count`, which must not wipe out the 2 that is already known.
  state.arrive(message(10, { user: me }));
  expect(state.lastMessage?.reply_count).toBe(2);
});

it('counts the answers in a thread although an older page comes later', () => {
  const { state, load } = opened();
  state.renew(message(9, { reply_count: 2 }));
  load([7, 8, 9]);
  expect(state.lastMessage?.reply_count).toBe(2);
});

it('adds a missed answer to a thread that is open', () => {
  const { state } = opened();
  const answer = { parent_id: '7' };
  state.loadReplies('7', [message(11, answer), message(13, answer)], { limit: 3 });
  state.fillIn(message(12, answer));
  expect(state.threads.get('7')?.map(({ id }) => id)).toEqual(['11', '12', '13']);
});

it('shows a message as others have it when he is let in again and his correction came too late', () => {
  const { state, load } = opened();
  state.renew(message(9, { text: 'new', changing: { text: 'new' } }));
  // Removing the message also ends its pending correction, so the reloaded one comes without
  // `changing`.
  state.removeMessage({ id: '9' });
  load([7, 8, 9]);
  expect(state.lastMessage?.changing).toBeUndefined();
});

it('ends the waiting for a correction also when a colleague has reacted before its answer came', () => {
  const { state } = opened();
  const at = (minute: number, text: string, changes?: Partial<ChatMessage>) =>
    state.renew(message(9, { text, updated_at: new Date(minute * 60_000), ...changes }));
  const edit = () => at(9, 'new', { status: 'received', changing: { text: 'new' } });
  edit();
  at(11, 'new', { reply_count: 1 });
  // This answer is older than the update of minute 11, so it must not undo the count of 1, but it
  // still has to clear `changing`.
  at(10, 'new', { status: 'received' });
  expect(state.lastMessage).toMatchObject({ text: 'new', reply_count: 1 });
  expect(state.lastMessage?.changing).toBeUndefined();

  edit();
  at(13, 'old', { reply_count: 2 });
  // Again older than what is held, 12 against 13, yet the refused text has to be kept for the
  // doctor.
  at(12, 'old', { status: 'received', refused: 'update-message', refused_text: 'new' });
  expect(state.lastMessage).toMatchObject({ text: 'old', reply_count: 2, refused_text: 'new' });
});
