/*
 * Feeds a ChatChannel with the service's answers and with events, and checks what it makes of
 * them: how many messages are unread for doctor 1, up to when colleague 2 has read, and which
 * names a channel accepts. A message's minute shows whether it comes before or after a read mark.
 * Answers can be older than the events already heard, or take more for read than a writer has
 * seen, and the cases play such orders.
 */
import { ChatChannel } from './ChatChannel';
import { newMessageId } from './messageId';
import type { ChannelData, ChannelQueryResult, ChatMessage } from './records';

/**
 * newMessageId drops the first 15 characters, up to the version digit 4, and puts the writer, the
 * time and a 7 in their place. The ids here therefore end in -7e7a-9f20-5d3c8b1e7a64.
 */
const UUID = '0b8f3a52-6c1d-4e7a-9f20-5d3c8b1e7a64';

const at = (minute: number) => new Date(2026, 0, 1, 8, minute);
/**
 * Written by colleague 2 unless a test changes the user. The minute is the id, so the same minute
 * twice is the same message. Such an id carries no time, and seenUntil falls back to created_at.
 */
const message = (minute: number) =>
  ({
    id: String(minute),
    type: 'regular',
    user: { id: '2' },
    created_at: at(minute),
  }) as ChatMessage;

test('a message that is told only after an answer has counted it is unread once', () => {
  const client = { userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  channel.load({
    channel: { id: 'ward', cid: 'messaging:ward', last_message_at: at(5) },
    messages: [message(5)],
    read: [{ user: { id: '1' }, last_read: at(0), unread_messages: 5 }],
  } as unknown as ChannelQueryResult);
  // The answer's 5 unread reach up to its last message at minute 5, so 3, 4 and 5 are among them.
  // Minute 6 alone is added: 5 + 1 = 6.
  for (const minute of [3, 4, 5, 6])
    channel.hear({ type: 'message.new', message: message(minute) });
  expect(channel.countUnread()).toBe(6);
});

test('the late answer to his own message makes nothing read that came after it', () => {
  const client = { userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  channel.load({
    channel: { id: 'ward', cid: 'messaging:ward' },
    messages: [],
    read: [{ user: { id: '1' }, last_read: at(0), unread_messages: 0 }],
  } as unknown as ChannelQueryResult);
  const own = { ...message(3), user: { id: '1' } };
  // His own message comes twice, before and after minute 4. The second time it is no longer new
  // and mustn't move the read mark past the colleague's message.
  for (const told of [own, message(4), { ...own, status: 'received' as const }])
    channel.hear({ type: 'message.new', message: told });
  expect(channel.countUnread()).toBe(1);
  // Who writes has read what came before, even if he is told of that only now.
  channel.hear({ type: 'message.new', message: message(2) });
  // Minute 2 lies before his own message of minute 3, so the count stays at the one from minute 4.
  expect(channel.countUnread()).toBe(1);
});

test('what a colleague writes while the doctor’s own message waits stays unread until he sees it', async () => {
  const rest = { request: async () => ({}) };
  const client = { userID: '1', user: { id: '1' }, rest, dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const data = { id: 'ward', cid: 'messaging:ward', config: { read_events: true } };
  const answer = (messages: ChatMessage[]) => {
    const last = messages.at(-1)?.created_at;
    const read = [{ user: { id: '1' }, last_read: last, unread_messages: 0 }];
    const channel = { ...data, last_message_at: last };
    return { channel, messages, read } as unknown as ChannelQueryResult;
  };
  const own = {
    ...message(2),
    id: newMessageId('1', UUID, [message(1)]),
    user: { id: '1' },
  };
  // The service dates the message at its arrival, minute 5 instead of 2. The id stays, so
  // seenUntil still gives the earlier of minutes 1 and 5, which is 1.
  const sent = { ...own, created_at: at(5) };
  const tell = (told: ChatMessage) => channel.hear({ type: 'message.new', message: told });

  channel.load(answer([message(1)]));
  tell({ ...own, status: 'sending' });
  tell(message(3));
  tell(sent);
  tell({ ...sent, status: 'received' });
  expect(channel.countUnread()).toBe(1);
  // The service takes all before the doctor's own message for read.
  const all = [message(1), message(3), message(4), sent];
  channel.load(answer(all));
  // The answer says 0 unread up to minute 5. That mark is the time of his own message, whose id
  // tells that he had read up to minute 1, so 3 and 4 count.
  expect(channel.countUnread()).toBe(2);
  expect(channel.lastRead()).toEqual(at(1));
  await channel.markRead();
  expect(channel.countUnread()).toBe(0);
  // After a restart without a network there is only what the phone has stored.
  const reopened = new ChatChannel(client, 'messaging', 'ward');
  reopened.load({ ...answer(all), read: Object.values(channel.state.read) });
  expect(reopened.countUnread()).toBe(0);
  // The same answer once more: after markRead, the time in the id mustn't make 3 and 4 unread
  // again.
  channel.load(answer(all));
  expect(channel.countUnread()).toBe(0);
});

test('messages that are not loaded stay unread when the part around his own one is', () => {
  const channel = new ChatChannel({ userID: '1' } as never, 'messaging', 'ward');
  const own = { ...message(5), user: { id: '1' } };
  const load = (messages: ChatMessage[], paging = {}) => {
    const data = { id: 'ward', cid: 'messaging:ward', last_message_at: at(50) };
    const read = [{ user: { id: '1' }, last_read: at(5), unread_messages: 45 }];
    channel.load({ channel: data, messages, read } as unknown as ChannelQueryResult, paging);
    return channel.countUnread();
  };
  expect(load([message(50)])).toBe(45);
  // Counting the loaded messages after minute 5 would give 2, for 6 and 7. The page is a part from
  // the middle, so the service's 45 has to stand.
  expect(load([message(4), own, message(6), message(7)], { id_around: '5' })).toBe(45);
});

test('what was read before his own message arrived is read after a restart, too', () => {
  const client = { userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const own = {
    ...message(5),
    id: newMessageId('1', UUID, [message(1)]),
    user: { id: '1' },
  };
  channel.hydrate({
    channel: { id: 'ward', cid: 'messaging:ward', last_message_at: at(5) },
    messages: [message(1), message(3), own],
    read: [{ user: { id: '1' }, last_read: at(4), unread_messages: 0 }],
  } as unknown as ChannelQueryResult);
  // The id says minute 1, which alone would make minute 3 unread. The stored mark of minute 4 is
  // no echo of his message at 5, so it shows a later reading and wins.
  expect(channel.countUnread()).toBe(0);
});

test('a colleague has seen what he had before him, not all that came before his message', () => {
  const channel = new ChatChannel(
    { userID: '1', dispatch: () => {} } as never,
    'messaging',
    'ward',
  );
  const [first, next] = [1, 3].map((minute) => ({ ...message(minute), user: { id: '1' } }));
  const answer = { ...message(5), id: newMessageId('2', UUID, [message(1)]) };
  const marks = () => channel.state.read['2']?.last_read;
  const load = (messages: unknown[], last_read: Date) => {
    const read = [{ user: { id: '2' }, last_read, unread_messages: 0 }];
    const data = { id: 'ward', cid: 'messaging:ward' };
    channel.load({ channel: data, messages, read } as unknown as ChannelQueryResult);
    return marks();
  };
  load([first], at(0));
  for (const told of [next, answer]) channel.hear({ type: 'message.new', message: told });
  expect(marks()).toEqual(at(1));
  // The service's mark equals the time of the colleague's answer, so it tells no more than that he
  // has written. The id's minute 1 stands, and the message of minute 3 isn't shown as seen.
  expect(load([first, next, answer], at(5))).toEqual(at(1));
  // He has opened the chat since.
  expect(load([first, next, answer], at(6))).toEqual(at(6));
  // Any member may give his messages ids of his own.
  channel.hear({ type: 'message.new', message: { ...message(7), id: 'zzzzzzzz-zzzz-7' } });
  // The id has the shape but no hexadecimal digits, so seenUntil takes the message's own time,
  // minute 7.
  expect(marks()).toEqual(at(7));
});

test('the first message of a chat is unread, whatever the answers and news that come after it', () => {
  const client = { userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const empty = {
    channel: { id: 'ward', cid: 'messaging:ward' } as ChannelData,
    messages: [],
    read: [{ user: { id: '1' }, last_read: at(0), unread_messages: 0 }],
  };
  channel.load(empty);
  channel.hear({ type: 'message.new', message: message(5) });
  // An answer that knows nothing of the message yet, as if it had been asked for before. It
  // mustn't take back what the event has told.
  channel.load(empty);
  expect(channel.countUnread()).toBe(1);
  // The cut at minute 4 lies before the message of minute 5, so the recount after it must find
  // that one again.
  channel.hear({ type: 'channel.truncated', channel: { ...empty.channel, truncated_at: at(4) } });
  expect(channel.countUnread()).toBe(1);
});

test('a channel has a name, whatever a member has given it for one', () => {
  const channel = new ChatChannel({ userID: '1' } as never, 'messaging', 'ward');
  const named = (name: unknown) => ({ id: 'ward', cid: 'messaging:ward', name }) as ChannelData;
  channel.load({ channel: named({ a: 1 }) });
  expect(channel.data.name).toBeUndefined();
  // Events take another way than load, through changeData, and need the same check of the name.
  channel.hear({ type: 'channel.updated', channel: named(['Khoa Nội']) });
  expect(channel.data.name).toBeUndefined();
});
