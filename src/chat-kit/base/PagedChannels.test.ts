/*
 * Runs the channel list with a ChatClient whose requests go to a mock, in pages of two. The tests
 * queue answers, dispatch the service's events by hand and read the order of the list as a string
 * of ids, such as 'ba'. Time is faked, so pending answers arrive only when a test awaits them or
 * moves the clock.
 */
import { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatEvent } from '../../platform/chat/records';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { PagedChannels } from './PagedChannels';

const recordOf = (id: string) => ({ id, type: 'messaging', cid: `messaging:${id}` });
const answer = (...ids: string[]) => ({
  channels: ids.map((id) => ({ channel: recordOf(id), members: [], messages: [], read: [] })),
});

const ask = jest.fn();
let client: ChatClient;
let stop = () => {};

/**
 * With a store, isHealthy decides whether start() asks the service at once; without one it asks in
 * any case.
 */
const open = (offlineStore?: Partial<ChatStore>, isHealthy = false) => {
  client = new ChatClient(() => '');
  client.connection = { isHealthy, close() {} } as never;
  client.rest.request = ask;
  client.user = { id: '1' };
  const paged = new PagedChannels(client, offlineStore as ChatStore, 2);
  stop = paged.start();
  return paged;
};

/**
 * Moves the clock by nothing but lets pending promises go on; the two-second wait between tries
 * doesn't pass.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const idsOf = ({ state }: PagedChannels) =>
  state
    .getState()
    .channels?.map(({ id }) => id)
    .join('');
const asked = () => ask.mock.calls.map(([, , { offset, limit }]) => [offset, limit]);
const hear = (type: string, id: string, more: Partial<ChatEvent> = {}) =>
  client.dispatch({ type, cid: `messaging:${id}`, channel: recordOf(id), ...more });
const message = { id: 'm', type: 'regular' as const, created_at: new Date() };

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  ask.mockReset();
});
afterEach(() => stop());

test('a channel that comes up between two pages is neither lost nor there twice', async () => {
  ask.mockResolvedValueOnce(answer('a', 'b')).mockResolvedValueOnce(answer('b', 'c'));
  const paged = open();
  await settle();
  const next = paged.loadNextPage();
  // This second call finds a load under way and asks nothing, so [2, 2] stands only once for the
  // next page.
  paged.loadNextPage();
  // Moves b up while the page is loading. The answer b, c is then added to b, a without doubles,
  // which gives 'bac'.
  hear('message.new', 'b', { message });
  expect(idsOf(paged)).toBe('ba');
  await next;
  expect(idsOf(paged)).toBe('bac');
  expect(paged.state.getState().hasNextPage).toBe(true);

  // Back after a loss of the connection: what is on the screen stays there
  paged.passed = 2;
  // With 2 rows passed there are ceil((2 + 2) / 2) = 2 pages. The one in sight, offset 2, is asked
  // for first and gets a; offset 0 then gets c, b. Sorted by offset that makes 'cba'.
  ask.mockResolvedValueOnce(answer('a')).mockResolvedValueOnce(answer('c', 'b'));
  client.dispatch({ type: 'connection.changed', online: true });
  await settle();
  expect(idsOf(paged)).toBe('cba');
  expect(asked()).toEqual([
    [0, 2],
    [2, 2],
    [2, 2],
    [0, 2],
  ]);
});

test('channels come, go and move as the service says', async () => {
  ask.mockResolvedValueOnce(answer('a', 'b'));
  const paged = open();
  await settle();
  // A message with a parent moves its channel up like others; the system message below moves
  // nothing.
  hear('message.new', 'b', { message: { ...message, parent_id: 'x' } });
  expect(idsOf(paged)).toBe('ba');
  hear('message.new', 'a', { message: { ...message, type: 'system' } });
  expect(idsOf(paged)).toBe('ba');

  // The list doesn't hold c yet, so it is watched first. This single channel answers that request,
  // and c appears only after settling.
  ask.mockResolvedValueOnce(answer('c').channels[0]);
  hear('notification.message_new', 'c');
  await settle();
  expect(idsOf(paged)).toBe('cba');
  hear('channel.hidden', 'a');
  hear('notification.removed_from_channel', 'c');
  expect(idsOf(paged)).toBe('b');
});

test('a group that is deleted while the service is still answering stays away', async () => {
  // Holds each answer back until its function is called, so that the deletions come first. The
  // list's request gets the first promise, the watching of c the second.
  const answers = [answer('a', 'b'), answer('c').channels[0]].map((reply) => {
    const late = Promise.withResolvers();
    ask.mockReturnValueOnce(late.promise);
    return () => late.resolve(reply);
  });
  const paged = open();
  for (const id of ['b', 'c']) client.channel('messaging', id).open();
  // The list that would bring b is still on its way. Without this mark the new message wouldn't
  // move b up, and the deletion would have no such move to undo.
  client.channel('messaging', 'b').initialized = true;
  hear('message.new', 'b', { message });
  hear('notification.added_to_channel', 'c');
  for (const id of ['b', 'c']) hear('channel.deleted', id);
  for (const arrive of answers) arrive();
  await settle();
  expect(idsOf(paged)).toBe('a');
});

test('a failing service is asked four times before the list says so', async () => {
  ask.mockRejectedValue(new Error('Network Error'));
  const paged = open();
  // Each failed try is followed by 2000 ms of waiting, the last one too: 4 × 2000 = 8000. So at
  // 7900 all four were made but no error shows, and at 8100 it does.
  await jest.advanceTimersByTimeAsync(7900);
  expect(ask).toHaveBeenCalledTimes(4);
  expect(paged.state.getState().error).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(paged.state.getState().error?.message).toContain('Last error message is: Network Error');

  ask.mockResolvedValueOnce(answer('a'));
  await paged.refreshList();
  // Ignored, as it follows the first within five seconds and the error is gone; hence five
  // requests, not six.
  await paged.refreshList();
  expect(paged.state.getState()).toMatchObject({ error: undefined, hasNextPage: false });
  expect(ask).toHaveBeenCalledTimes(5);
});

/**
 * start() puts its listener in place of tellSync, so a test reports a finished synchronisation by
 * calling it.
 */
const storeWith = (...ids: string[]) => {
  const store = {
    tellSync: (_: boolean) => {},
    getOwnChannels: async () => answer(...ids).channels,
    getSyncStatus: () => false,
    onSyncStatusChange(listener: (isSynced: boolean) => void) {
      store.tellSync = listener;
      return { unsubscribe() {} };
    },
  };
  return store;
};

test('a new phone asks at once and only once, and again when something may have been missed', async () => {
  ask.mockResolvedValue(answer('a'));
  const store = storeWith();
  open(store, true);
  expect(ask).toHaveBeenCalledTimes(1);
  await settle();
  // The list was loaded on this very connection, so nothing was missed. Once the connection is
  // closed, the same report leads to a reload.
  store.tellSync(true);
  expect(ask).toHaveBeenCalledTimes(1);
  client.closeConnection();
  store.tellSync(true);
  expect(ask).toHaveBeenCalledTimes(2);
});

test('what the phone has stored is there before the service is, and stays without it', async () => {
  const store = storeWith('a', 'b', 'd');
  const paged = open(store);
  await settle();
  expect(idsOf(paged)).toBe('abd');
  expect(ask).not.toHaveBeenCalled();
  paged.passed = 2;
  // Offset 2 is answered first with b, d and offset 0 then with c, a, so the stored 'abd' becomes
  // 'cabd'.
  ask.mockResolvedValueOnce(answer('b', 'd')).mockResolvedValueOnce(answer('c', 'a'));
  store.tellSync(true);
  await settle();
  expect(idsOf(paged)).toBe('cabd');
  expect(asked()).toEqual([
    [2, 2],
    [0, 2],
  ]);
});
