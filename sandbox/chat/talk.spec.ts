/*
 * Plays whole conversations through the app's chat client against a sandbox: encrypted texts, two
 * doctors at once, lost answers, a gap in the connection and a colleague who answers. Each test
 * connects its own clients, finds a channel by its members and acts on one side. Then it waits
 * with `until` for the other side's state, since events arrive later than the answers to requests.
 * The sandbox and its samples are shared, so messages that one test writes are still there for the
 * next; the tests therefore compare ends of lists or differences, not total lengths.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ChatChannel } from '../../src/platform/chat/ChatChannel.ts';
import type { ChatMessage, ChatRequestError } from '../../src/platform/chat/records.ts';
import { until } from '../testServer.ts';
import { idOf, listChannels, testPhones } from './testPhones.ts';

const { connect, openKeys, control, colleague } = testPhones();

const [ANH, HUY, LAN] = ['doctor', 'partner', 'lan.pham'].map(idOf) as [string, string, string];

/**
 * Compares the full list of members, so a group that has these two among others doesn't match. The
 * order of the arguments doesn't matter.
 */
const find = (channels: ChatChannel[], ...members: string[]) => {
  const found = channels.find(
    ({ state }) => Object.keys(state.members).join() === members.toSorted().join(),
  );
  assert.ok(found);
  return found;
};

const textsOf = ({ state }: ChatChannel) => state.messages.map(({ text }) => text);

/**
 * False too for a failure without any response, so a lost network doesn't pass as a refusal.
 */
const isOver = ({ response }: ChatRequestError) => response?.data.code === 4;

test('old and new texts can be read by the members, and by them only', async () => {
  const { client } = await connect('doctor');
  const keys = await openKeys('doctor');
  const listed = await listChannels(client);
  // Nobody has made keys where nothing has been said.
  const channels = listed.filter(({ state }) => state.messages.length > 0);
  // Without this the loop below could pass by having next to nothing to check.
  assert.ok(channels.length > 10);

  for (const channel of channels) {
    const { data, state, cid } = channel;
    const owner = await keys.findUsers(String(data.created_by_id));
    const group = await keys.loadGroup(`group_${cid}`, owner);
    // Lines of the system and deleted messages have no encrypted text, so they are left out.
    const written = state.messages.filter(({ type, text }) => type === 'regular' && text);
    for (const { text = '', user } of written) {
      // Cipher text consists of these characters alone. A plain sentence with a space or an
      // accented letter would fail here.
      assert.match(text, /^[\w-]+$/);
      // Decrypting takes two lookups: the group by the one who created the channel, and the text
      // by the one who wrote it.
      assert.ok(await group.decrypt(text, await keys.findUsers(user?.id ?? '')));
    }
  }

  const ward = channels.find(({ id }) => id === 'noi-tiet');
  // The count goes from 3 to 4 with the line of `lan.pham` and to 5 with that of the newcomer.
  assert.equal(ward?.countUnread(), 3);
  await colleague('lan.pham', 'noi-tiet', 'write', 'Cả nhà về sớm nhé');
  await until(() => ward?.countUnread() === 4);
  // The loop has already loaded this group under `group_${cid}`, so it can be had without naming
  // its owner.
  const group = await keys.getGroup('group_messaging:noi-tiet');
  const last = ward?.lastMessage();
  const text = await group?.decrypt(last?.text ?? '', await keys.findUsers(LAN));
  assert.equal(text, 'Cả nhà về sớm nhé');

  // A newcomer is given the keys by those who are there.
  await colleague('nga.bach', 'noi-tiet', 'join');
  await colleague('nga.bach', 'noi-tiet', 'write', 'Em chào cả nhà ạ');
  await until(() => ward?.countUnread() === 5);
});

test('two doctors see each other write, type, read and react', async () => {
  const [anh, huy] = [await connect('doctor'), await connect('partner')];
  const ofAnh = find(await listChannels(anh.client), ANH, HUY);
  const ofHuy = find(await listChannels(huy.client), ANH, HUY);

  await ofAnh.keystroke();
  await until(() => !!ofHuy.state.typing[ANH]);
  // The writer isn't shown his own typing, hence the empty object on his side.
  assert.deepEqual([ofHuy.state.typing[ANH]?.type, ofAnh.state.typing], ['typing.start', {}]);

  const { message } = await ofAnh.sendMessage({ id: 'first', text: 'chữ đã mã hóa' });
  assert.equal(message?.id, 'first');
  // Waits for both sides, as the sender's own list is also filled in its own time. His message
  // counts as unread for the other only, and its arrival ends the typing shown there.
  await until(() => ofHuy.countUnread() === 1 && ofAnh.state.messages.at(-1)?.id === 'first');
  assert.deepEqual([ofHuy.state.typing, ofAnh.countUnread()], [{}, 0]);

  await ofHuy.markRead();
  await until(() => ofHuy.countUnread() === 0);
  // ISO times in the same form sort as text, so `>=` compares them rightly, and the empty fallback
  // comes before any of them.
  const written = ofHuy.lastMessage()?.created_at ?? '';
  await until(() => (ofAnh.state.read[HUY]?.last_read ?? '') >= written);
  assert.ok((ofAnh.state.read[HUY]?.last_read ?? '') >= written);

  await ofHuy.sendReaction('first', { type: 'like' });
  // Takes the place of the 'like': the counts below are `{ love: 1 }` and not one of each.
  await ofHuy.sendReaction('first', { type: 'love' }, { enforce_unique: true });
  await ofHuy.sendMessage({ id: 'second', text: 'trả lời', quoted_message_id: 'first' });
  await ofHuy.sendMessage({ text: 'trong chuỗi', parent_id: 'first' });
  // The reply with a `parent_id` goes into the thread and not into the main list, so 'first' stays
  // last but one, before 'second'. The reply was sent last; once it is counted, the reactions and
  // the quote have arrived too.
  await until(() => ofAnh.state.messages.at(-2)?.reply_count === 1);
  const [first, second] = ofAnh.state.messages.slice(-2);
  assert.deepEqual(first?.reaction_counts, { love: 1 });
  // The reaction is the other doctor's, so it is in the counts but not among the viewer's own.
  assert.deepEqual([first?.own_reactions, ofAnh.state.threads.get('first')?.length], [[], 1]);
  assert.equal(second?.quoted_message?.text, 'chữ đã mã hóa');

  await anh.client.updateMessage({ id: 'first', text: 'sửa' });
  // 'second' carries a copy of what it quotes, which has to follow both the edit and the deletion.
  await until(() => ofHuy.state.messages.at(-1)?.quoted_message?.text === 'sửa');
  await anh.client.deleteMessage('first');
  await until(() => ofHuy.state.messages.at(-1)?.quoted_message?.type === 'deleted');
  // A deleted message keeps its place in the list, with an empty text.
  assert.deepEqual(textsOf(ofHuy).slice(-2), ['', 'trả lời']);

  // Refused one by one: deleting twice, deleting somebody else's message, reacting to a deleted
  // one, taking back a reaction never given, and reacting to a message that doesn't exist.
  for (const done of [
    () => anh.client.deleteMessage('first'),
    () => anh.client.deleteMessage('second'),
    () => ofHuy.sendReaction('first', { type: 'like' }),
    () => ofHuy.deleteReaction('second', 'like'),
    () => ofHuy.sendReaction('unknown', { type: 'like' }),
  ])
    await assert.rejects(done, isOver);
});

test('what an answer was lost of is there once, also when it is sent again', async () => {
  const [anh, huy] = [await connect('doctor'), await connect('partner')];
  const ofAnh = find(await listChannels(anh.client), ANH, HUY);
  const ofHuy = find(await listChannels(huy.client), ANH, HUY);

  // The id is chosen before sending and stays the same in all three tries, which is how a repeated
  // message can be known as the same one.
  const sent: ChatMessage = {
    id: 'once',
    text: 'một lần',
    type: 'regular',
    status: 'sending',
    created_at: ofAnh.timeForNew(),
  };
  // Shown in the list before it is sent, as 'sending'; the final check sees this very entry become
  // 'received'.
  ofAnh.state.arrive(sent);
  await control('lose-answer', { path: '/messages' });
  // A failure without a response leaves open whether the message got through, so the sender has to
  // be free to try again.
  await assert.rejects(ofAnh.sendMessage(sent), ({ response }: ChatRequestError) => !response);
  await control('fail', { path: '/messages', status: 503 });
  await assert.rejects(ofAnh.sendMessage(sent));
  await control('fail', { path: '/messages', status: '' });
  const { message } = await ofAnh.sendMessage(sent);
  assert.equal(message?.id, 'once');
  await until(() => ofHuy.lastMessage()?.id === 'once');
  // Reads the list anew from the server, so a second copy kept there would show up as well.
  await ofAnh.loadMessages('latest');
  for (const channel of [ofAnh, ofHuy])
    assert.equal(textsOf(channel).filter((text) => text === 'một lần').length, 1);
  assert.equal(ofAnh.lastMessage()?.status, 'received');
});

test('after a gap nothing is missing, twice or out of order', async () => {
  const { client, types } = await connect('doctor');
  const channel = find(await listChannels(client), LAN, ANH);
  await channel.loadMessages('latest');
  const before = channel.state.messages.length;
  // Taken before the line breaks, so that `sync` covers the 45 messages of the gap and the one
  // after it, 46 in all.
  const since = new Date().toISOString();

  await control('chat-drop', { email: 'doctor@zeva.test', seconds: 1 });
  const toAnh = { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test' };
  await control('chat-many', { ...toAnh, count: 45 });
  await until(() => types().includes('connection.recovered'));
  await control('chat-many', { ...toAnh, count: 1 });
  // Only the live message is added. The 45 of the gap aren't filled in by the reconnection alone.
  await until(() => channel.state.messages.length === before + 1);

  // The second channel doesn't exist; the answer reports it as deleted instead of failing as a
  // whole.
  const { events } = await client.sync([channel.cid, 'messaging:gone'], since);
  const missed = events.filter(({ type }) => type === 'message.new');
  assert.equal(missed.length, 46);
  assert.ok(
    events.some(({ type, channel }) => type === 'channel.deleted' && channel?.id === 'gone'),
  );

  // The page doesn't reach back to what was known before the gap.
  await channel.watch({ messages: { limit: 20 } });
  // The page takes the place of the old list. Joined to it, 20 of 46 messages would leave an
  // unseen hole of 26.
  assert.equal(channel.state.messages.length, 20);
  // Goes back page by page from the oldest message known. With 10 messages before the gap, the
  // list grows from 20 to 40 and then to 56.
  while (channel.state.messages.length < before + 46) {
    const id_lt = channel.state.messages[0]?.id;
    await channel.query({ messages: { limit: 20, id_lt } });
  }
  assert.deepEqual(
    channel.state.messages.slice(before).map(({ id }) => id),
    missed.map(({ message }) => message?.id),
  );
});

test('a colleague who is written to reads, types and answers', async () => {
  const { client, types } = await connect('doctor');
  const channel = find(await listChannels(client), LAN, ANH);
  await control('chat-lively', { lively: 'yes' });
  await channel.sendMessage({ text: 'không mã hóa' });
  await until(() => types().includes('typing.start'));
  await until(() => channel.lastMessage()?.user?.id === LAN);
  await control('chat-lively', { lively: 'no' });
  // The place of the last event of each type. Rising places mean that the colleague read first,
  // then began to type, then stopped; `toSorted` copies, so `order` itself stays as found.
  const order = ['message.read', 'typing.start', 'typing.stop'].map((type) =>
    types().lastIndexOf(type),
  );
  assert.deepEqual(
    order,
    order.toSorted((a, b) => a - b),
  );
  assert.equal(channel.state.members[LAN]?.user?.online, true);
});
