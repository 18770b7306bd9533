/*
 * Plays a phone that loses its connection or is killed while a partner goes on writing, and checks
 * that its messages end up without holes. A test opens a phone and the partner's side of the same
 * channel, lets them drift apart, then starts or connects the phone again. Texts are mostly
 * running numbers, so that a hole shows as a missing number. The state's lastSure and firstUnsure
 * mark the two edges of a stretch that may lack messages. The short waits before a kill give the
 * phone time to store what it has.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { ChatChannel } from '../../src/platform/chat/ChatChannel.ts';
import { until } from '../testServer.ts';
import { listChannels } from './testPhones.ts';
import { type App, statusOf, testStores, write } from './testStores.ts';

const { control, startApp, kill, atPartner } = testStores();

/**
 * Both ends are included and the numbers become strings, as message texts are: count(1, 3) gives
 * "1", "2", "3".
 */
const count = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => `${first + index}`);

/** Since the last "0" */
const numbers = ({ state }: ChatChannel) => {
  // Texts that aren't plain digits, such as his own "Của tôi", drop out here, so they never
  // disturb the comparison with count.
  const found = state.messages.flatMap(({ text = '' }) => (/^\d+$/.test(text) ? text : []));
  // Without a "0" lastIndexOf gives -1, and slice(-1) would keep just the last number; Math.max
  // keeps the whole list instead.
  return found.slice(Math.max(0, found.lastIndexOf('0')));
};

/**
 * The returned start can be called again after a kill: it opens the same phone by name, with what
 * that phone has stored, while the partner's channel stays the same throughout.
 */
const open = async (phone: string) => {
  const there = await atPartner();
  const start = async () => {
    const app = await startApp(phone);
    return { app, here: app.client.channel('messaging', there.id) };
  };
  const first = await start();
  await first.app.goOnline();
  await listChannels(first.app.client);
  await wait(300);
  const tell = async (texts: string[]) => {
    // One after another, since the tests rely on the numbers arriving in order.
    for (const text of texts) await there.sendMessage({ text });
  };
  return { ...first, there, start, tell };
};

/** As a conversation pages through what the phone has */
const readOn = async ({ store }: App, channel: ChatChannel) => {
  // Goes on from the last loaded message, ten at a time, and ends only once the channel counts as
  // up to date.
  while (!channel.isUpToDate)
    await store.loadMessages(channel, { id_gte: channel.state.lastLoaded?.id, limit: 10 });
};

for (const isWriting of [false, true])
  test(`what a short connection has left out is told and comes later${isWriting ? ', also around his own text' : ''}`, async () => {
    const { app, start, tell } = await open(`gap ${isWriting}`);
    await tell(['0']);
    await wait(300);
    // The app is gone before 1 to 40 are written, so nothing of them can reach it as an event.
    await kill(app);
    await tell(count(1, 40));

    // It lasts for the list or his waiting text, and not for what was missed.
    await control('fail', { path: 'chat/sync', status: '0' });
    const short = await start();
    if (isWriting) await write(short.app, short.here, 'Của tôi');
    await short.app.goOnline();
    if (!isWriting) await listChannels(short.app.client);
    await wait(400);
    await kill(short.app);

    const { app: last, here } = await start();
    await last.store.loadMessages(here, { limit: 100 });
    // The list brings the latest 15 messages, so after 40 the stretch beyond the gap starts at 40
    // - 15 + 1 = 26. When he writes instead, his own text is the first message beyond the gap.
    assert.equal(here.state.firstUnsure?.text, isWriting ? 'Của tôi' : '26');
    assert.equal(here.state.lastSure?.text, '0');
    await control('fail', { path: 'chat/sync', status: '' });
    await last.goOnline();
    await here.catchUp();
    // Forty missed messages don't fit into one page of 25, so every round asks again from the
    // lastSure of that moment, which has to move forward for the loop to end.
    while (!here.isUpToDate)
      await here.query({ messages: { limit: 25, id_gte: here.state.lastSure?.id } });
    assert.deepEqual(numbers(here), count(0, 40));

    await until(() => last.store.getSyncStatus());
    await wait(300);
    await kill(last);
    const again = await start();
    await again.app.store.loadMessages(again.here, { limit: 100 });
    // This third start never goes online, so the full row and the missing firstUnsure prove that
    // the closed gap was stored and not just held in memory.
    assert.deepEqual(
      [numbers(again.here), again.here.state.firstUnsure],
      [count(0, 40), undefined],
    );
  });

test('who reads further up when the connection goes still gets to the newest messages', async () => {
  const { app, here, tell } = await open('further up');
  await tell(count(0, 60));
  await until(() => here.lastMessage()?.text === '60');
  await wait(300);
  const middle = here.state.messages.find(({ text }) => text === '20');
  const goBack = () =>
    here.query({ messages: { limit: 10, created_at_around: middle?.created_at } });

  await goBack();
  await app.client.closeConnection();
  await readOn(app, here);
  assert.equal(here.state.firstUnsure, undefined);
  // Where the page around "20" begins is left open, so the expected row starts at whatever number
  // is held first; from there to 60 nothing may be missing.
  assert.deepEqual(numbers(here), count(Number(numbers(here)[0]), 60));

  await app.client.openConnection();
  await here.catchUp();
  // Reading on has brought the chat to its newest messages, so it must go back once more before
  // the second way is tried: loading without any paging, which has to jump to the end.
  await goBack();
  await app.client.closeConnection();
  await app.store.loadMessages(here);
  assert.deepEqual([numbers(here).at(-1), here.isUpToDate], ['60', true]);
});

test('a correction made without a connection shows at once and reaches the others', async () => {
  const { app, here, there, start } = await open('corrected');
  const message = await write(app, here, '5 mg');
  await until(() => statusOf(here, message) === 'received');
  await wait(300);
  const textOf = ({ state }: ChatChannel) =>
    state.messages.find(({ id }) => id === message.id)?.text;

  // Makes just the requests for this message fail, so the correction stays on the phone: after a
  // restart it still reads "50 mg" there and "5 mg" at the partner.
  await control('fail', { path: message.id, status: '0' });
  await app.store.editMessage(here, { id: message.id, text: '50 mg' });
  assert.equal(textOf(here), '50 mg');
  await kill(app);
  const last = await start();
  await last.app.store.loadMessages(last.here);
  assert.deepEqual([textOf(last.here), textOf(there)], ['50 mg', '5 mg']);
  await control('fail', { path: message.id, status: '' });
  await last.app.goOnline();
  await until(() => textOf(there) === '50 mg');
  assert.equal(textOf(there), '50 mg');
});

test('what others change meanwhile changes in an open conversation, too', async () => {
  const { app, here, there } = await open('changed');
  const { message } = await there.sendMessage({ text: 'Mổ lúc 9h' });
  assert.ok(message);
  await until(() => here.lastMessage()?.text === 'Mổ lúc 9h');
  // Twenty later messages push the first one out of the latest 15 that a list brings, so its new
  // reaction has to come in another way.
  for (const text of count(1, 20)) await there.sendMessage({ text });
  await until(() => here.lastMessage()?.text === '20');
  await app.client.closeConnection();
  await there.sendReaction(message.id, { type: 'like' });
  await app.client.openConnection();
  const held = () => here.state.messages.find(({ id }) => id === message.id);
  await until(() => !!held()?.reaction_counts?.like);
  assert.equal(held()?.reaction_counts?.like, 1);
});

test('what was missed behind a message that went out while the app was away is told', async () => {
  const { app, here, start, tell } = await open('away');
  await tell(['0']);
  await wait(300);
  await app.client.closeConnection();
  await tell(count(1, 3));
  // Closing the connection doesn't stop sending, so his text is received behind 1 to 3, which the
  // phone hasn't heard of. Storing it must not make "0" and his text look like neighbours.
  const own = await write(app, here, 'Của tôi');
  await until(() => statusOf(here, own) === 'received');
  await wait(300);
  await kill(app);
  const last = await start();
  await last.app.store.loadMessages(last.here, { limit: 100 });
  assert.equal(last.here.state.lastSure?.text, '0');
  assert.equal(last.here.state.firstUnsure?.text, 'Của tôi');
});

test('what colleagues write before the connection is made is there, also around his own text', async () => {
  const { app, start, tell } = await open('unheard');
  await tell(['0']);
  await wait(300);
  await kill(app);

  const { app: last, here } = await start();
  await last.store.loadMessages(here);
  await here.catchUp();
  await tell(count(1, 5));
  const own = await write(last, here, 'Của tôi');
  await until(() => statusOf(here, own) === 'received');
  // The list of chats brings the latest 15, his own text among them.
  await tell(count(6, 18));
  await last.goOnline();
  await until(() => last.store.getSyncStatus());
  await listChannels(last.client);
  // The latest 15 are "5", his own text and 6 to 18. So 1 to 4 aren't in the list, and the gap
  // before it must have been noticed and filled for the row to be complete.
  assert.deepEqual(numbers(here), count(0, 18));
});

test('a chat further down the list opens with its messages as they are now', async () => {
  const { app, here, there, start, tell } = await open('further down');
  const { message } = await there.sendMessage({ text: 'Mổ lúc 9h' });
  await tell(count(1, 3));
  await until(() => here.lastMessage()?.text === '3');
  await wait(300);
  await kill(app);

  // The list doesn't reach it, so the service doesn't send its events.
  const { app: last, here: opened } = await start();
  await last.goOnline();
  await until(() => last.store.getSyncStatus());
  // Comes after the sync has finished, so opening the chat is what must fetch it: loadMessages
  // first, then catchUp.
  await there.sendReaction(`${message?.id}`, { type: 'like' });
  await last.store.loadMessages(opened);
  await opened.catchUp();
  const held = opened.state.messages.find(({ id }) => id === message?.id);
  assert.equal(held?.reaction_counts?.like, 1);
});
