/*
 * Tests that what the doctor wrote is neither lost nor doubled when the app dies, he leaves a
 * group or his stored chats are deleted. The app runs against a test server whose failures are
 * steered with control, while colleague changes his membership from outside. Each test kills its
 * app and starts it again under the same name, then compares texts, statuses and the unsent count.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Database } from '../../src/platform/chatStore/database.ts';
import { until } from '../testServer.ts';
import { idOf, listChannels } from './testPhones.ts';
import { statusOf, testStores, write } from './testStores.ts';

const { control, colleague, startApp, kill } = testStores();
/**
 * These two are loaded after testStores() has run, which static imports could not ensure.
 */
const { forgetChats } = await import('../../src/platform/chatStore/forgetChats.ts');
const { PagedChannels } = await import('../../src/chat-kit/base/PagedChannels.ts');

test('a text that has been sent is no draft any more, even if the app ends at once', async () => {
  let isDead = false;
  // Wraps the database so that the batch which queues the message is the last one written. A draft
  // deleted in any later batch would still be there after the restart.
  const dying = (file: Database): Database => ({
    initializeDatabase: (user) => file.initializeDatabase(user),
    deleteDatabase: (user) => file.deleteDatabase(user),
    executeSqlBatch: (user, batch) => {
      // Never settles, as if the app had ended in the middle of the call.
      if (isDead) return new Promise(() => {});
      // Set before the batch is passed on, so this one still gets through and the next doesn't.
      isDead = batch.some(([sql]) => sql.includes('INTO pendingTasks'));
      return file.executeSqlBatch(user, batch);
    },
  });
  let app = await startApp('draft', dying);
  const game = () => app.client.channel('messaging', 'cau-long');
  await app.store.keepDraft(game(), '', 'sealed');
  const message = { id: crypto.randomUUID(), type: 'regular' as const, text: 'Kali 6,1' };
  await app.store.sendMessage(game(), { ...message, created_at: new Date() }, true);
  await kill(app);

  app = await startApp('draft');
  assert.equal(await app.store.getDraft(game()), undefined);
  // The message itself was queued in that last batch, so it is found again, still on its way.
  assert.equal(statusOf(game(), { ...message, created_at: '' }), 'sending');
});

test('what he wrote in a group outlives his membership, until he deletes it', async () => {
  const open = async () => {
    const app = await startApp('removed');
    const paged = new PagedChannels(app.client, app.store);
    const stop = paged.start();
    await app.goOnline();
    await until(() => !!paged.state.getState().channels?.some(({ initialized }) => initialized));
    const group = app.client.channel('messaging', 'truc-dem');
    // First whether the group is among his channels, second whether it is listed for unsent
    // messages.
    const listed = () => {
      const { channels = [], unsent } = paged.state.getState();
      return [channels.includes(group), unsent.includes(group)];
    };
    const texts = () => group.state.messages.map(({ text, status }) => [text, status]);
    return { app, group, listed, texts, stop };
  };
  const first = await open();
  await until(() => first.listed()[0] === true);
  // The store takes the list, and so the group's name, a moment after the screen.
  await until(async () => (await first.app.store.getOwnChannels()).length > 0);
  // Freezing the group makes the service refuse the first message; the second fails for want of a
  // connection and is still waiting when he leaves.
  await control('chat-state', { email: 'doctor@zeva.test', in: 'truc-dem', state: 'frozen' });
  const refused = await write(first.app, first.group, 'Đổi ca với em');
  await until(() => statusOf(first.group, refused) === 'failed');
  await control('fail', { path: '/messages', status: '0' });
  const waiting = await write(first.app, first.group, 'Mai em trực');
  await colleague('doctor', 'truc-dem', 'leave');
  await until(() => first.listed()[0] === false);
  // Out of the channel list, but still reachable through what he has not sent.
  assert.deepEqual(first.listed(), [false, true]);
  await control('fail', { path: '/messages', status: '' });
  await until(() => statusOf(first.group, waiting) === 'failed');
  const left = [
    ['Đổi ca với em', 'failed'],
    ['Mai em trực', 'failed'],
  ];
  assert.deepEqual(first.texts(), left);
  first.stop();
  await kill(first.app);

  const { app, group, listed, texts, stop } = await open();
  // The name as it was before the restart. The service no longer lists the group for him, so it
  // has to come from the store.
  const { name } = first.group.data;
  // It is read from the store a moment after the messages.
  await until(() => listed()[1] === true && group.data.name === name);
  assert.deepEqual([listed(), texts(), group.data.name], [[false, true], left, name]);
  for (const message of group.state.messages) await app.store.deleteMessage(group, message);
  await until(async () => (await app.store.countUnsent()) === 0);
  // With the last unsent message gone, nothing keeps the group in either list.
  assert.deepEqual([listed(), await app.store.countUnsent()], [[false, false], 0]);
  stop();
});

test('a correction that comes too late is left to him as a message, also after a sign-out', async () => {
  const start = async () => {
    const app = await startApp('corrected');
    await app.goOnline();
    await listChannels(app.client);
    return { app, group: app.client.channel('messaging', 'cau-long') };
  };
  const first = await start();
  const message = await write(first.app, first.group, 'Sân 3');
  await until(() => statusOf(first.group, message) === 'received');
  await control('fail', { path: 'chat/messages/', status: '0' });
  // Two corrections wait for the same message; only the later text, 'Sân 5', is to be left.
  for (const text of ['Sân 4', 'Sân 5'])
    await first.app.store.editMessage(first.group, { id: message.id, text });
  await kill(first.app);
  // The app's chats are deleted while the correction still waits. It has to outlast this, or
  // nothing would be left to show him.
  await forgetChats(first.app.database, idOf('doctor'));

  await colleague('doctor', 'cau-long', 'leave');
  await control('fail', { path: 'chat/messages/', status: '' });
  // Joins the texts, so a leftover 'Sân 4' would show up as 'Sân 4,Sân 5' and fail the test.
  const left = ({ group }: typeof first) => group.state.unsent.map(({ text }) => text).join();
  const second = await start();
  await until(() => left(second) === 'Sân 5');
  await kill(second.app);
  // Started once more, to see that the text is stored and not turned into a second message: the
  // count stays 1.
  const last = await start();
  await until(() => left(last) === 'Sân 5');
  assert.deepEqual([left(last), await last.app.store.countUnsent()], ['Sân 5', 1]);
});
