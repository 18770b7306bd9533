/*
 * Feeds chat events to the store and compares what can be read back afterwards, as the app would
 * see it after a restart. Before each test a new database is opened in a fresh temporary folder,
 * so no test sees the rows of another. Events go in through hear, which applies its whole list
 * within one write, and come out through the reads of the same session. Messages are built from a
 * minute that serves as id, text and time at once, so the expected order and the winner between
 * two versions can be read off the numbers.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { ChatClient } from '../chat/ChatClient';
import type { ChannelQueryResult, ChatEvent, ChatMessage } from '../chat/records';
import { handleEventToSyncDB } from './handleEventToSyncDB';
import type { KeptFiles } from './KeptFiles';
import { nodeFile } from './nodeFile';
import type { PendingTask } from './PendingTask';
import { QuickSqliteClient } from './QuickSqliteClient';
import { StoreSession } from './StoreSession';

/**
 * The database and session are opened for ME, while LAN is the author of a built message unless a
 * test overrides it.
 */
const [ME, LAN] = ['1001', '1007'];
const cid = 'messaging:ward';
const channel = { cid, id: 'ward', type: 'messaging', name: 'Khoa Nội' };

/**
 * Counts from the Unix epoch, so at(10) is earlier than at(11) both as a time and as text.
 */
const at = (minute: number) => new Date(minute * 60_000).toISOString();

/** Named by the minute in which it was written */
const message = (minute: number, changes: Partial<ChatMessage> = {}): ChatMessage => ({
  id: `${minute}`,
  cid,
  type: 'regular',
  text: `${minute}`,
  user: { id: LAN, name: 'Lan' },
  created_at: at(minute),
  updated_at: at(minute),
  latest_reactions: [],
  ...changes,
});

/**
 * Hangs on message 10, so it fits only into tests that build that message.
 */
const reaction = (type: string, user_id: string) => ({
  type,
  user_id,
  user: { id: user_id },
  message_id: '10',
  created_at: at(11),
  updated_at: at(11),
});

/**
 * What one channel looks like in a query's answer. Members carry ids without names, and only ME
 * has a read mark, at minute 1 with 2 unread messages; the counting test starts from that 2.
 * Without messages, last_message_at is undefined.
 */
const result = (...messages: ChatMessage[]): ChannelQueryResult => ({
  channel: { ...channel, last_message_at: messages.at(-1)?.created_at },
  members: [ME, LAN].map((id) => ({ user_id: id, user: { id } })),
  read: [{ user: { id: ME }, last_read: at(1), unread_messages: 2 }],
  messages,
});

/**
 * Is marked as the latest set of messages even where a test gives it an older page; what tells
 * such a page apart is the next passed to hear.
 */
const queried = (...messages: ChatMessage[]): ChatEvent => ({
  type: 'channels.queried',
  queriedChannels: { channels: [result(...messages)] },
  isLatestMessageSet: true,
});

const news = (type: string, written: ChatMessage): ChatEvent => ({ type, cid, message: written });

let session: StoreSession;
beforeEach(async () => {
  const folder = mkdtempSync(join(tmpdir(), 'chats-'));
  const database = new QuickSqliteClient(nodeFile(join(folder, 'chat.db')));
  await database.initializeDatabase(ME);
  // The empty objects stand in for the client and the kept files, which is enough as long as no
  // test here takes a path that calls them.
  session = new StoreSession(database, {} as ChatClient, ME, {} as KeptFiles);
});

/**
 * One call is one write. Tests call it twice where the later events must meet rows that are
 * already stored, and pass several events at once where they must get along within the same write.
 */
const hear = (events: ChatEvent[], next?: string) =>
  session.write((writes) => {
    for (const event of events) handleEventToSyncDB(writes, event, next);
  });

const texts = async () =>
  (await session.reads.getMessages(cid, { limit: 100 })).map(({ text }) => text);

test('a channel comes back as the service has told it, whatever stands in it', async () => {
  // A quote in a value and a bracket in a field's name would break a statement that was put
  // together from text, so both must come back unchanged.
  const type = "'); DROP TABLE messages; --";
  const custom = { 'x) VALUES (1); --': [1, { a: null }], twillioId: 'CH1' };
  const counted = message(10, {
    latest_reactions: [reaction(type, ME), reaction('like', LAN)],
    mentioned_users: [],
    reaction_counts: { [type]: 1, like: 1 },
  });
  const told = result(message(9), counted);
  await hear([
    {
      ...queried(),
      queriedChannels: { channels: [{ ...told, channel: { ...told.channel, ...custom } }] },
    },
  ]);
  // The unknown channel is asked for along with the known one and must not disturb the answer.
  const [found] = await session.reads.getChannels([cid, 'messaging:unknown'], 1);
  // LAN's name is absent from the member list of the answer, so it has to come from the messages
  // he wrote. Likewise own_reactions is never sent: it is picked from latest_reactions by the user
  // ME, which leaves one of the two.
  expect(found).toMatchObject({
    channel: { ...channel, ...custom },
    members: [{ user_id: ME }, { user_id: LAN, user: { name: 'Lan' } }],
    messages: [{ ...counted, own_reactions: [{ type, user_id: ME }] }],
  });
});

/**
 * Changed at minute 12, so it is newer than the plain message 10, whose updated_at is minute 10.
 */
const edited = message(10, { text: 'neu', updated_at: at(12) });

// In the case of the counted answer both versions of message 10 have the same updated_at, so time
// alone can't choose between them and the higher reply_count has to. In the two cases of older
// messages, next is the id that follows the page: 9 is the oldest one stored, so 7 and 8 connect
// to it, whereas 5 is not stored and leaves a gap before 9.
test.each<{ name: string; events: ChatEvent[]; next?: string; expected: string[] }>([
  {
    name: 'a new message joins the others',
    events: [news('message.new', message(11))],
    expected: ['9', '10', '11'],
  },
  {
    name: 'an answer in a thread stays there',
    events: [news('message.new', message(11, { parent_id: '9' }))],
    expected: ['9', '10'],
  },
  {
    name: 'an edit outlasts a page that was asked for before',
    events: [news('message.updated', edited), queried(message(10))],
    expected: ['9', 'neu'],
  },
  {
    name: 'an answer in its thread is counted although an older page comes later',
    events: [
      news('message.updated', message(10, { reply_count: 1, text: 'beantwortet' })),
      queried(message(10)),
    ],
    expected: ['9', 'beantwortet'],
  },
  {
    name: 'an edit of a message that is not here brings none',
    events: [news('message.updated', message(3))],
    expected: ['9', '10'],
  },
  {
    name: 'older messages join the others',
    events: [queried(message(7), message(8))],
    next: '9',
    expected: ['7', '8', '9', '10'],
  },
  {
    name: 'older messages stay away while some between them and the others are missing',
    events: [queried(message(3), message(4))],
    next: '5',
    expected: ['9', '10'],
  },
  {
    name: 'an emptied channel is empty',
    events: [{ type: 'channel.truncated', cid }],
    expected: [],
  },
  {
    name: 'a message of an unknown channel is none',
    events: [news('message.new', message(11, { cid: 'messaging:unknown' }))],
    expected: ['9', '10'],
  },
])('$name', async ({ events, next, expected }) => {
  // Stored in a write of its own, so that each case begins with messages 9 and 10 already there.
  await hear([queried(message(9), message(10))]);
  await hear(events, next);
  expect(await texts()).toEqual(expected);
});

test('whoever quotes a message quotes it as it is now, also one that is not here', async () => {
  const quoting = (quoted: ChatMessage) => ({
    quoted_message_id: quoted.id,
    quoted_message: quoted,
  });
  const quoted = async () =>
    (await session.reads.getMessages(cid, { limit: 100 })).map((one) => one.quoted_message?.text);
  // Message 12 quotes message 3, which never arrives as a message of the channel, so its text is
  // known only from the quote.
  await hear([
    queried(message(10), message(11, quoting(message(10))), message(12, quoting(message(3)))),
  ]);
  await hear([news('message.updated', edited)]);
  // Brings message 10 as of minute 10, after the edit of minute 12. The older text must not
  // return, neither in the message nor in the quote.
  await hear([news('reaction.new', message(10))]);
  expect(await quoted()).toEqual([undefined, 'neu', '3']);
  // Minute 13 is later than the edit of minute 12, otherwise the deletion would count as outdated.
  const deleted = { type: 'deleted', text: '', updated_at: at(13) } as const;
  await hear([3, 10].map((minute) => news('message.deleted', message(minute, deleted))));
  expect(await quoted()).toEqual([undefined, '', '']);
});

test('who writes elsewhere under the id of a colleague’s message doesn’t take it away', async () => {
  const chat = { cid: 'messaging:direct', id: 'direct', type: 'messaging' };
  // Changes only the event; the message within needs its own cid, which copied brings.
  const inChat = (event: ChatEvent) => ({ ...event, cid: chat.cid });
  const copied = { cid: chat.cid, text: 'giả', created_at: at(40), updated_at: at(40) };
  // The second channel has to be known first, as messages of unknown channels are dropped. Then
  // message 20 of the ward is copied there under the same id, with a later time than the original,
  // edited once more and answered in a thread. By time alone the copy would win.
  await hear([
    { type: 'channel.updated', cid: chat.cid, channel: chat },
    queried(message(20), message(21, { quoted_message_id: '20', quoted_message: message(20) })),
    inChat(news('message.new', message(20, copied))),
    inChat(news('message.updated', message(20, { ...copied, updated_at: at(41) }))),
    inChat(news('message.new', message(42, { cid: chat.cid, parent_id: '20' }))),
  ]);
  const [, quoting] = await session.reads.getMessages(cid, { limit: 9 });
  expect([await texts(), quoting?.quoted_message?.text]).toEqual([['20', '21'], '20']);
  // The answer names 20 as its parent but lies in the other channel, so the ward's thread stays
  // empty.
  expect(await session.reads.getReplies(cid, '20', 9)).toEqual([]);

  // Also when the phone hears of his first
  await hear([
    inChat(news('message.new', message(19, { ...copied, deleted_at: at(40) }))),
    queried(message(19), message(20), message(21)),
  ]);
  // Here the copy came first, marked as deleted at minute 40, and the real message 19 is older
  // than it. It must still appear, without the deletion mark.
  const [first] = await session.reads.getMessages(cid, { limit: 9 });
  expect([await texts(), first?.deleted_at]).toEqual([['19', '20', '21'], undefined]);
});

test('whatever a colleague’s script puts into a channel or message, the stored chats open', async () => {
  // An array nested 2000 deep: valid JSON for the parser, but a burden for whatever processes it
  // later.
  const nested = JSON.parse(`${'['.repeat(2000)}${']'.repeat(2000)}`);
  const odd = message(10, { attachments: [{ type: 'file', giphy: nested }], updated_at: at(12) });
  await hear([queried(message(9))]);
  for (const event of [
    { type: 'channel.updated', cid, channel: { ...channel, invites: '', team: nested, nested } },
    { type: 'channel.updated', cid, channel: { ...channel, name: 'Khoa' } },
    news('message.new', odd),
    news('message.updated', odd),
    news('message.new', message(11, { quoted_message_id: '10', quoted_message: odd })),
  ])
    await hear([event]);
  // Message 10 is kept despite its attachment, and so is message 11, which quotes it.
  expect(await texts()).toEqual(['9', '10', '11']);
  // The plain update after the odd one still gets through, so the odd one hasn't blocked the
  // channel.
  expect(await session.reads.getChannels([cid], 1)).toMatchObject([{ channel: { name: 'Khoa' } }]);
});

test('an announcement of the service is by nobody', async () => {
  await hear([queried(message(10, { type: 'system', user: undefined }))]);
  expect((await session.reads.getMessage('10'))?.user).toBeUndefined();
});

test('reactions go with the message that brings them', async () => {
  // Carries the full list of reactions as of that minute, not just the one that was added or
  // removed.
  const change = (minute: number, ...types: string[]) =>
    message(10, {
      updated_at: at(minute),
      latest_reactions: types.map((type) => reaction(type, LAN)),
    });
  const types = async () =>
    (await session.reads.getMessage('10'))?.latest_reactions?.map(({ type }) => type);
  await hear([queried(message(10))]);
  await hear([news('reaction.new', change(12, 'like', 'love'))]);
  expect(await types()).toEqual(['like', 'love']);
  await hear([news('reaction.deleted', change(13, 'love'))]);
  // The state of minute 12 arrives again after that of minute 13. It is outdated, so the removed
  // like must not come back.
  await hear([news('reaction.new', change(12, 'like', 'love'))]);
  expect(await types()).toEqual(['love']);
});

test('unread messages are counted on, and not twice', async () => {
  const unread = async () =>
    (await session.reads.getChannels([cid], 1))[0]?.read?.[0]?.unread_messages;
  await hear([queried(message(9), message(10))]);
  const arrival = news('message.new', message(11));
  // The page brought 2 unread messages. The same arrival twice in one write adds 1, not 2, which
  // gives 3.
  await hear([arrival, arrival]);
  expect(await unread()).toBe(3);
  // Told late: the answer already counts what has come since.
  await hear([{ type: 'message.read', cid, user: { id: ME }, received_at: at(1) }]);
  expect(await unread()).toBe(3);
  // Minute 12 lies after the newest message, of minute 11, so nothing is left unread.
  await hear([{ type: 'message.read', cid, user: { id: ME }, received_at: at(12) }]);
  expect(await unread()).toBe(0);
});

test('members come and go with their read marks, and are counted', async () => {
  const people = async () => {
    const [found] = await session.reads.getChannels([cid], 1);
    const readers = found?.read?.map(({ user }) => user.id).sort();
    return [found?.channel.member_count, readers];
  };
  const member = { user_id: '1009', user: { id: '1009' }, created_at: at(11) };
  await hear([queried(message(10)), { type: 'member.added', cid, member }]);
  // The channel data holds no member_count, so 3 is counted from the stored members. LAN has no
  // read mark, as his message came with a query and not as a new one.
  expect(await people()).toEqual([3, [ME, '1009']]);
  await hear([{ type: 'member.removed', cid, member }]);
  expect(await people()).toEqual([2, [ME]]);
});

test('what has yet to be sent outlives everything, and is there once', async () => {
  const task: PendingTask = {
    channelId: 'ward',
    channelType: 'messaging',
    messageId: '11',
    type: 'send-message',
    payload: [],
  };
  const now = new Date();
  await hear([queried(message(10))]);
  // The second round repeats the first, as a retry would, and must leave one task and one message.
  for (const _ of [1, 2])
    await session.write((writes) => {
      writes.addPendingTask(task, now);
      writes.upsertMessages([message(11, { status: 'sending', updated_at: undefined })]);
    });
  await hear([
    { type: 'channel.truncated', cid },
    { type: 'channel.hidden', cid },
  ]);
  await session.write((writes) => writes.resetDB());
  // The message is no longer shown in the channel, yet the reads for unsent things below still
  // find it.
  expect(await texts()).toEqual([]);
  // Matching against an array also checks its length, so a second copy of the task would fail
  // here.
  expect(await session.reads.getPendingTasks('ward')).toMatchObject([task]);
  expect(await session.reads.getUnsentMessages()).toMatchObject([{ id: '11', status: 'sending' }]);

  // The service now tells of message 11 itself, which proves that it was sent. It stops being
  // unsent although its channel was removed before.
  await hear([news('message.new', message(11))]);
  expect(await session.reads.getUnsentMessages(cid)).toEqual([]);
});
