/*
 * Checks that messages, corrections, deletions and reactions which can't be sent are kept on the
 * phone and reach the service later, once and in order. An app is started on a named store, the
 * service is made to refuse or drop requests, and the app writes, is killed and started again
 * under the same name, which opens the same store. What arrived is read at the partner's channel,
 * not at the sender's own. A failure set through control lasts until a test lifts it with an empty
 * status, so the order of those calls matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ChatChannel } from '../../src/platform/chat/ChatChannel.ts';
import type { ChatEvent, ChatMessage } from '../../src/platform/chat/records.ts';
import type { Database } from '../../src/platform/chatStore/database.ts';
import { until } from '../testServer.ts';
import { idOf, listChannels } from './testPhones.ts';
import { ownTexts, statusOf, testStores, write } from './testStores.ts';

const { control, colleague, startApp, kill, atPartner, copies, keepPicture } = testStores();
/**
 * Loaded with import() because static imports are evaluated before the code of this module, and so
 * before testStores() has run.
 */
const { forgetChats } = await import('../../src/platform/chatStore/forgetChats.ts');
const { serverClock } = await import('../../src/utils/serverClock.ts');

const becomes = (state: string) =>
  control('chat-state', { email: 'doctor@zeva.test', in: 'truc-dem', state });

/**
 * Both 'sending' and 'failed' count as unsent, so a message that merely waits is listed as well.
 */
const unsentIn = ({ state }: ChatChannel) =>
  state.messages.filter(({ status }) => status !== 'received');

const unsent = (channel: ChatChannel) => unsentIn(channel).map(({ text }) => text);

test('refused messages outlive restarts and a sign-out, until they are sent or deleted', async () => {
  // Uses the same store name each time, so a second start finds what the first one left behind.
  const start = async () => {
    const app = await startApp('refused');
    await app.goOnline();
    await listChannels(app.client);
    return { app, shift: app.client.channel('messaging', 'truc-dem') };
  };
  const first = await start();
  await becomes('frozen');
  const messages: ChatMessage[] = [];
  // Written one at a time, since the order of the texts is checked after the restart.
  for (const text of ['Một', 'Hai', 'Ba']) messages.push(await write(first.app, first.shift, text));
  await until(() => messages.every((message) => statusOf(first.shift, message) === 'failed'));
  await becomes('thawed');
  // Neither the thaw nor new traffic in the channel may send refused messages by themselves: the
  // count below is still 3.
  await colleague('son.duong', 'truc-dem', 'write', 'Em nghe');
  assert.equal(await first.app.store.countUnsent(), 3);
  await kill(first.app);
  // This is the sign-out. It forgets the chats of the user but has to leave the three refused
  // messages.
  await forgetChats(first.app.database, idOf('doctor'));

  const { app, shift } = await start();
  await until(() => unsent(shift).length === 3);
  assert.deepEqual(
    unsentIn(shift).map(({ text, status }) => [text, status]),
    ['Một', 'Hai', 'Ba'].map((text) => [text, 'failed']),
  );
  const [one, two] = unsentIn(shift);
  assert.ok(one && two);
  // One is deleted and one sent, so of three just the last remains, in the channel as well as in
  // the store.
  await app.store.deleteMessage(shift, one);
  await app.store.sendMessage(shift, two);
  await until(() => statusOf(shift, two) === 'received');
  await until(async () => (await app.store.countUnsent()) === 1);
  assert.deepEqual([unsent(shift), await app.store.countUnsent()], [['Ba'], 1]);

  // Sent to the wrong people: that it is deleted has to reach them, too.
  await control('fail', { path: '/messages', status: '0' });
  // The message has already been received, so deleting it is a task of its own that now waits for
  // the line. With the refused 'Ba' that makes 2.
  await app.store.deleteMessage(shift, two);
  assert.equal(await app.store.countUnsent(), 2);
  await kill(app);
  await forgetChats(app.database, idOf('doctor'));
  await control('fail', { path: '/messages', status: '' });
  const last = await start();
  // The type alone does not suffice: the mark for a change has to be gone as well before the
  // deletion counts as done.
  const isDeleted = ({ id, type, changing }: ChatMessage) =>
    id === two.id && type === 'deleted' && !changing;
  await until(() => last.shift.state.messages.some(isDeleted));
  // The deletion is done and no longer counted; 'Ba' still waits for its user.
  assert.equal(await last.app.store.countUnsent(), 1);
});

test('a refused picture is sent again as it is, and one that is gone holds up nothing', async () => {
  const app = await startApp('pictures');
  await app.goOnline();
  await listChannels(app.client);
  const shift = app.client.channel('messaging', 'truc-dem');
  await becomes('frozen');
  const refused = await write(app, shift, 'Phim', [await keepPicture(app, 'phim.png')]);
  await until(() => statusOf(shift, refused) === 'failed');
  await becomes('thawed');
  // The message is taken from the channel as it stands now, after the refusal, and not as write()
  // returned it.
  const held = shift.state.messages.find(({ id }) => id === refused.id);
  assert.ok(held);
  await app.store.sendMessage(shift, held);
  await until(() => statusOf(shift, refused) === 'received');
  // The address begins with http once the picture has been uploaded.
  assert.match(shift.lastMessage()?.attachments?.[0]?.image_url ?? '', /^http/);

  const picture = await keepPicture(app, 'mat.png');
  // The kept copy is removed before the message is written, so there is nothing left to upload.
  // That message must fail for itself and let the next one through.
  copies.clear();
  const lost = await write(app, shift, 'Mất', [picture]);
  const last = await write(app, shift, 'Chị xem giúp em gấp');
  await until(() => statusOf(shift, lost) === 'failed' && statusOf(shift, last) === 'received');
  assert.deepEqual([unsent(shift), statusOf(shift, last)], [['Mất'], 'received']);
});

test('a phone that can not write sends at once, and what fails is sent again under its id', async () => {
  const there = await atPartner();
  // Stands for a store that can't be used: initialising reports false, and whatever batch the app
  // passes is replaced by an empty one, so nothing it writes is kept.
  const app = await startApp('full', (file) => ({
    initializeDatabase: async () => false,
    deleteDatabase: async () => {},
    executeSqlBatch: async () => file.executeSqlBatch('nobody', []),
  }));
  await app.goOnline();
  await listChannels(app.client);
  const here = app.client.channel('messaging', there.id);
  // The message arrives, but the sender does not get the answer. It still has to end up as
  // received and not be sent as a second message.
  await control('lose-answer', { path: '/messages' });
  const lost = await write(app, here, 'Mai 6h nhé');
  await until(() => statusOf(here, lost) === 'received');
  await control('fail', { path: '/messages', status: '0' });
  const failed = await write(app, here, 'Kali 6,1');
  // Checked without waiting: without a store, write() returns once the attempt is over.
  assert.deepEqual([statusOf(here, lost), statusOf(here, failed)], ['received', 'failed']);
  // What could not be kept is noted by its id, and the note disappears again when the message has
  // gone out.
  assert.deepEqual(app.store.unkept.getState().names, [failed.id]);

  await control('fail', { path: '/messages', status: '' });
  await app.store.sendMessage(here, failed);
  // Sends a message again that the service already has. As it goes under the same id, the order at
  // the partner stays the same; a second copy would stand behind 'Kali 6,1'.
  await app.store.sendMessage(here, lost);
  await until(() => ownTexts(there).at(-1) === 'Kali 6,1');
  assert.deepEqual(ownTexts(there).slice(-2), ['Mai 6h nhé', 'Kali 6,1']);
  assert.deepEqual(ownTexts(here).slice(-2), ['Mai 6h nhé', 'Kali 6,1']);
  assert.deepEqual(app.store.unkept.getState().names, []);

  // The correction shows at once in the sender's own channel, while the partner's has to be waited
  // for.
  await app.store.editMessage(here, { id: failed.id, text: 'Kali 5,1' });
  assert.equal(ownTexts(here).at(-1), 'Kali 5,1');
  await until(() => ownTexts(there).at(-1) === 'Kali 5,1');
});

test('while another tab sleeps with the file, messages still go out once and in order', async () => {
  const there = await atPartner();
  // Each batch waits for the promise that this variable holds at the time of the call. Replacing
  // it with an open one puts the file to sleep; batches begun earlier are not affected.
  let isAwake = Promise.resolve();
  const app = await startApp(
    'asleep',
    (file): Database => ({
      initializeDatabase: (user) => file.initializeDatabase(user),
      deleteDatabase: (user) => file.deleteDatabase(user),
      executeSqlBatch: (...batch) => isAwake.then(() => file.executeSqlBatch(...batch)),
    }),
  );
  await app.goOnline();
  await listChannels(app.client);
  const here = app.client.channel('messaging', there.id);
  await control('fail', { path: '/messages', status: '0' });
  // Written while the file still answers, so this message is in the store, whereas the next two
  // are written while it sleeps.
  const stored = await write(app, here, 'Insulin 10 đơn vị');
  let wake = () => {};
  // The function passed to Promise runs at once, so wake is set before anything can call it.
  isAwake = new Promise((resolve) => {
    wake = resolve;
  });
  const next = await write(app, here, 'Không, 5');
  // The second write() returns although its batch hangs, and both messages show as being sent.
  assert.deepEqual([statusOf(here, stored), statusOf(here, next)], ['sending', 'sending']);
  await control('fail', { path: '/messages', status: '' });
  const last = await write(app, here, 'Trước ăn');
  // The last message gets through with the file still asleep, so sending can't depend on reading
  // the tasks from it.
  await until(() => statusOf(here, last) === 'received');
  wake();
  await until(async () => (await app.store.countUnsent()) === 0);
  assert.equal(await app.store.countUnsent(), 0);
  // After waking, the stored tasks are found in the file again. Had one been sent twice, the last
  // three texts would differ.
  assert.deepEqual(ownTexts(there).slice(-3), ['Insulin 10 đơn vị', 'Không, 5', 'Trước ăn']);
});

test('so do those of two tabs while a third one sleeps with the file', async () => {
  const there = await atPartner();
  let isAwake = Promise.resolve();
  let file: Database | undefined;
  const hearers: ((event: ChatEvent) => void)[] = [];
  const openTab = async (name: string, other: number) => {
    const app = await startApp(name, (own): Database => {
      // The first tab's file serves both tabs, as tabs of one browser share one store.
      file ??= own;
      const shared = file;
      return {
        initializeDatabase: (user) => shared.initializeDatabase(user),
        deleteDatabase: (user) => shared.deleteDatabase(user),
        executeSqlBatch: (...batch) => isAwake.then(() => shared.executeSqlBatch(...batch)),
        // The copy and the delay imitate a real message between tabs: the receiver gets no shared
        // objects and hears of it later.
        tellTabs: (_, event) => setImmediate(() => hearers[other]?.(structuredClone(event))),
        hearTabs: (_, hear) => {
          // A tab listens in its own place and calls the other's: the first, with other = 1,
          // listens at 0 and calls 1; the second does the reverse.
          hearers[1 - other] = hear;
        },
      };
    });
    await app.goOnline();
    await listChannels(app.client);
    return { app, here: app.client.channel('messaging', there.id) };
  };
  const [one, two] = [await openTab('tab', 1), await openTab('other tab', 0)];
  await control('fail', { path: '/messages', status: '0' });
  let wake = () => {};
  isAwake = new Promise((resolve) => {
    wake = resolve;
  });
  await write(one.app, one.here, 'Insulin 10 đơn vị');
  // The tabs take turns, so the order can hold only if each learns of what the other has written
  // without the file.
  await write(two.app, two.here, 'Không, 5');
  await write(one.app, one.here, 'Trước ăn');
  await control('fail', { path: '/messages', status: '' });
  await until(() => ownTexts(there).at(-1) === 'Trước ăn');
  assert.deepEqual(ownTexts(there).slice(-3), ['Insulin 10 đơn vị', 'Không, 5', 'Trước ăn']);
  // Woken after the check, which shows that the three messages went out while the file slept.
  wake();
});

const tables = ['reactions', 'messages', 'pendingTasks', 'members', 'channels', 'userSyncStatus'];
/**
 * Each statement is a tuple of its text alone, as it has no parameters.
 */
const DROP_ALL = tables.map((table) => [`DROP TABLE ${table}`] as const);

test('what waits outlives a store that the browser has emptied under the open app', async () => {
  const there = await atPartner();
  let isEmptied = false;
  // At the worst moment: the app knows of the task, and has yet to ask for its message.
  const emptied = (file: Database): Database => ({
    initializeDatabase: (user) => file.initializeDatabase(user),
    deleteDatabase: (user) => file.deleteDatabase(user),
    executeSqlBatch: async (user, batch) => {
      // The batch runs first and the tables are dropped afterwards, so the app receives a task
      // whose message no longer exists in the store.
      const answer = await file.executeSqlBatch(user, batch);
      const isTask = answer[0]?.[0]?.type === 'send-message';
      // The flag lets this happen a single time; otherwise the restored tasks would be wiped out
      // whenever they are read.
      if (!isTask || isEmptied) return answer;
      isEmptied = true;
      // As after an answer that was long on its way
      serverClock.hear({ headers: { date: new Date(Date.now() - 3000).toUTCString() } });
      await file.executeSqlBatch(user, DROP_ALL);
      return answer;
    },
  });
  let app = await startApp('emptied', emptied);
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);
  await control('fail', { path: '/messages', status: '0' });
  await write(app, here(), 'Kali 6,1');
  await until(() => isEmptied);
  // The second message meets a store without tables, and has to be kept just like the first.
  await write(app, here(), 'Xem giúp em');
  const readTasks = () =>
    app.database.executeSqlBatch(idOf('doctor'), [['SELECT * FROM pendingTasks']]);
  // Both tasks have to be back in the store itself before the app is killed, because its memory
  // goes with it.
  await until(async () => (await readTasks())[0]?.length === 2);
  await kill(app);

  app = await startApp('emptied');
  await control('fail', { path: '/messages', status: '' });
  await app.goOnline();
  await until(() => ownTexts(there).at(-1) === 'Xem giúp em');
  assert.deepEqual(ownTexts(there).slice(-2), ['Kali 6,1', 'Xem giúp em']);
});

test('so do corrections, deletions and reactions, and none of them is sent twice', async () => {
  const there = await atPartner();
  let app = await startApp('changes');
  await app.goOnline();
  await listChannels(app.client);
  const here = app.client.channel('messaging', there.id);
  const corrected = await write(app, here, 'Lasix 400 mg');
  const deleted = await write(app, here, 'Nhầm người');
  await until(() => statusOf(here, deleted) === 'received');
  // The last two messages are the ones just written, so the third from the end is an earlier one
  // that can take the reaction.
  const [, , answered] = there.state.messages.toReversed();
  assert.ok(answered);

  await control('fail', { path: '/messages', status: '0' });
  await app.store.editMessage(here, { ...corrected, text: 'Lasix 40 mg' });
  await app.store.deleteMessage(here, deleted);
  await app.store.sendReaction(here, answered.id, 'like');
  // Reads through the variable app, so after the restart it asks the new app's database.
  const readTasks = async () =>
    (await app.database.executeSqlBatch(idOf('doctor'), [['SELECT type FROM pendingTasks']]))[0];
  assert.equal((await readTasks())?.length, 3);
  await app.database.executeSqlBatch(idOf('doctor'), DROP_ALL);
  // The three tasks come back into the emptied store while the app is open and the line still
  // broken.
  await until(async () => (await readTasks())?.length === 3);
  await kill(app);

  app = await startApp('changes');
  await control('fail', { path: '/messages', status: '' });
  await app.goOnline();
  const atOther = (id: string) => there.state.messages.find((message) => message.id === id);
  // The reaction was made last. Once it has arrived, the correction and the deletion must have
  // gone before it, so they are checked without waiting.
  await until(() => atOther(answered.id)?.latest_reactions?.length === 1);
  assert.equal(atOther(corrected.id)?.text, 'Lasix 40 mg');
  assert.equal(atOther(deleted.id)?.type, 'deleted');
  await until(async () => (await readTasks())?.length === 0);

  // What is done by now isn't done again when the new store is emptied, too.
  await there.deleteReaction(answered.id, 'like').catch(() => {});
  await app.database.executeSqlBatch(idOf('doctor'), DROP_ALL);
  // With nothing left to do, finish() must not restore tasks that are already done: the list stays
  // empty even though the tables were dropped once more.
  await app.store.finish();
  assert.deepEqual(await readTasks(), []);
});
