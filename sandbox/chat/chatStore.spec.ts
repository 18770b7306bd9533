import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { ChatChannel } from '../../src/platform/chat/ChatChannel.ts';
import { until } from '../testServer.ts';
import { idOf, listChannels } from './testPhones.ts';
import { type App, ownTexts, statusOf, testStores, write } from './testStores.ts';

const { control, colleague, startApp, kill, atPartner } = testStores();

test('what is written without a connection arrives once and in order, however often the app dies', async () => {
  const there = await atPartner();
  let app = await startApp('killed');
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);

  await control('lose-answer', { path: '/messages' });
  await write(app, here(), '1');
  await control('fail', { path: '/messages', status: '0' });
  await write(app, here(), '2');
  await kill(app);

  app = await startApp('killed');
  await app.store.loadMessages(here());
  assert.deepEqual(ownTexts(here()).slice(-2), ['1', '2']);
  await write(app, here(), '3');
  await kill(app);

  app = await startApp('killed');
  await control('fail', { path: '/messages', status: '' });
  await app.goOnline();
  await write(app, here(), '4');
  await until(() => ownTexts(there).at(-1) === '4');
  assert.deepEqual(ownTexts(there).slice(-4), ['1', '2', '3', '4']);
  await here().watch();
  assert.deepEqual(ownTexts(here()).slice(-4), ['1', '2', '3', '4']);
});

test('a reaction shows at once and goes out later, in place of the one before', async () => {
  const there = await atPartner();
  let app = await startApp('reactions');
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);
  const { message } = await there.sendMessage({ text: 'Cảm ơn chị!' });
  assert.ok(message);
  const find = ({ state }: ChatChannel) => state.messages.find(({ id }) => id === message.id);
  await until(() => !!find(here()));
  await wait(200);

  await control('fail', { path: '/reactions', status: '0' });
  await app.store.sendReaction(here(), message.id, 'like');
  await app.store.sendReaction(here(), message.id, 'love', { enforce_unique: true });
  assert.deepEqual(find(here())?.reaction_counts, { love: 1 });
  await kill(app);

  app = await startApp('reactions');
  await app.store.loadMessages(here());
  assert.deepEqual(
    find(here())?.own_reactions?.map(({ type }) => type),
    ['love'],
  );
  await control('fail', { path: '/reactions', status: '' });
  await app.goOnline();
  await until(() => !!find(there)?.reaction_counts?.love);
  assert.deepEqual(find(there)?.reaction_counts, { love: 1 });
  await app.store.deleteReaction(here(), message.id, 'love');
  await until(() => !find(there)?.reaction_counts?.love);
  assert.deepEqual(find(there)?.reaction_counts, {});
});

test('a refused task tells so at its message and holds up no other', async () => {
  const there = await atPartner();
  let app = await startApp('refused');
  await app.goOnline();
  await listChannels(app.client);
  const direct = app.client.channel('messaging', there.id);
  let shift = app.client.channel('messaging', 'truc-dem');
  const state = (name: string) =>
    control('chat-state', { email: 'doctor@zeva.test', in: 'truc-dem', state: name });

  await state('frozen');
  const refused = await write(app, shift, 'vào kênh bị khóa');
  await write(app, direct, 'vào kênh khác');
  await until(() => statusOf(shift, refused) === 'failed');
  await until(() => ownTexts(there).at(-1) === 'vào kênh khác');

  await state('thawed');
  const held = shift.lastMessage();
  assert.ok(held);
  await app.store.sendMessage(shift, held);
  await until(() => statusOf(shift, refused) === 'received');
  assert.equal(shift.lastMessage()?.text, 'vào kênh bị khóa');

  // Done, but the answer gets lost: the second try is refused and no failure.
  await control('lose-answer', { path: refused.id });
  await app.store.deleteMessage(shift, held);
  assert.equal(shift.lastMessage()?.type, 'deleted');
  const foreign = shift.state.messages.find(
    ({ user, type }) => type === 'regular' && user && user.id !== idOf('doctor'),
  );
  assert.ok(foreign);
  await app.store.deleteMessage(shift, foreign);
  const now = () => shift.state.messages.find(({ id }) => id === foreign.id);
  await until(() => !!now()?.refused);
  assert.deepEqual(
    [now()?.type, now()?.refused, now()?.text],
    ['regular', 'delete-message', foreign.text],
  );
  // What he wanted to write instead isn't lost.
  await app.store.editMessage(shift, { id: foreign.id, text: 'Bản sửa' });
  await until(() => now()?.refused === 'update-message');
  assert.deepEqual([now()?.text, now()?.refused_text], [foreign.text, 'Bản sửa']);
  assert.deepEqual(
    [shift.lastMessage()?.type, shift.lastMessage()?.refused],
    ['deleted', undefined],
  );

  // Whatever else happens to the message, and when the app ends, too
  await app.store.sendReaction(shift, foreign.id, 'like');
  await until(() => !!now()?.reaction_counts?.like);
  await shift.watch();
  assert.equal(now()?.refused_text, 'Bản sửa');
  await kill(app);
  app = await startApp('refused');
  await app.goOnline();
  await listChannels(app.client);
  shift = app.client.channel('messaging', 'truc-dem');
  await shift.watch();
  await until(() => now()?.refused_text === 'Bản sửa');
  assert.deepEqual([now()?.text, shift.state.hasFailed], [foreign.text, true]);
  const given = now();
  assert.ok(given);
  await app.store.dropRefused(shift, given);
  await shift.watch();
  assert.deepEqual([now()?.refused, await app.store.countUnsent()], [undefined, 0]);
});

const openStored = async ({ client, store }: App) =>
  client.hydrateActiveChannels(await store.getOwnChannels());

/** The chats as an app shows them that starts without a connection */
const readOffline = async (phone: string) => {
  const app = await startApp(phone);
  const channels = await openStored(app);
  const found = new Map<string, ReturnType<typeof contentOf>>();
  for (const channel of channels) {
    const unread = channel.countUnread();
    await app.store.loadMessages(channel);
    found.set(channel.id ?? '', { ...contentOf(channel), unread });
  }
  await kill(app);
  return found;
};

const contentOf = ({ state }: ChatChannel) => ({
  messages: state.messages.map(({ id, type, latest_reactions = [] }) =>
    [id, type, ...latest_reactions.map((reaction) => reaction.type)].join(' '),
  ),
  members: Object.keys(state.members),
  unread: state.read[idOf('doctor')]?.unread_messages,
});

test('what was missed is taken over, also after a failure, and what is gone goes here, too', async () => {
  const app = await startApp('missed');
  const reconnect = async () => {
    await app.client.closeConnection();
    await app.client.openConnection();
    await until(() => app.store.getSyncStatus());
  };
  const becomes = (name: string, state: string) =>
    control('chat-state', { email: 'doctor@zeva.test', in: name, state });
  await app.goOnline();
  await listChannels(app.client);
  await wait(200);
  const before = await readOffline('missed');
  assert.equal(before.get('noi-tiet')?.unread, 3);

  await app.client.closeConnection();
  await colleague('lan.pham', 'noi-tiet', 'write', 'Một');
  await colleague('lan.pham', 'noi-tiet', 'write', 'Hai');
  await colleague('lan.pham', 'noi-tiet', 'delete');
  await colleague('ngoc.truong', 'noi-tiet', 'react', 'like');
  await colleague('ngoc.truong', 'noi-tiet', 'leave');
  await becomes('truc-dem', 'emptied');
  await becomes('cau-long', 'deleted');

  await control('fail', { path: 'chat/sync', status: '500' });
  await reconnect();
  assert.deepEqual(await readOffline('missed'), before);

  await control('fail', { path: 'chat/sync', status: '' });
  await reconnect();
  const found = await readOffline('missed');
  const [ward, former] = [found.get('noi-tiet'), before.get('noi-tiet')];
  const news = ward?.messages.slice(former?.messages.length).map((told) => told.slice(42));
  assert.deepEqual([news, ward?.unread], [['regular like', 'deleted'], 5]);
  assert.deepEqual(
    former?.members.filter((id) => !ward?.members.includes(id)),
    [idOf('ngoc.truong')],
  );
  const shift = found.get('truc-dem');
  assert.deepEqual([shift?.messages, shift?.unread], [[], 0]);
  assert.deepEqual([before.has('cau-long'), found.has('cau-long')], [true, false]);
});

test('without a connection the latest chats come first, and what is muted or unread is known', async () => {
  const app = await startApp('restarted');
  await app.goOnline();
  await listChannels(app.client);
  await app.client.channel('messaging', 'hoi-chan-ban-chan').mute();
  const unread = () => app.client.user?.total_unread_count;
  const before = unread();
  await colleague('khanh.do', 'hoi-chan-ban-chan', 'write', 'Mai hội chẩn nhé.');
  await until(() => unread() !== before);
  await wait(200);
  const after = unread();
  await kill(app);

  const again = await startApp('restarted');
  const [latest, next] = await openStored(again);
  assert.equal(latest?.id, 'hoi-chan-ban-chan');
  assert.deepEqual([latest.muteStatus(), next?.muteStatus()], [{ muted: true }, { muted: false }]);
  assert.equal(again.client.user?.total_unread_count, after);
});
