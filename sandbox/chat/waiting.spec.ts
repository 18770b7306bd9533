/*
 * Tests what the app keeps and sends when requests fail, the connection is gone or the app is
 * killed. A test usually opens a partner's channel as the witness, starts the app under a name of
 * its own, and uses control to make requests on one path fail and later to let them through.
 * Killing the app and starting it under the same name plays a restart, after which the state has
 * to come from the store or the service. Sending goes on in the background, so results are awaited
 * with until.
 */
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { until } from '../testServer.ts';
import { listChannels } from './testPhones.ts';
import { ownTexts, statusOf, testStores, write } from './testStores.ts';

/**
 * Shared by all tests here. Each starts its app under a different name, since the name is what
 * lets a restarted app find its earlier data.
 */
const { control, connect, startApp, kill, atPartner, copies, keepPicture } = testStores();
/**
 * Loaded at this point because static imports would run before testStores() has been called.
 */
const { isWaiting } = await import('../../src/platform/chat/isWaiting.ts');

// Only the picture's upload is made to fail. The text needs no upload, yet it has to stay behind
// the picture, so both count as unsent.
test('a text waits for the picture that was written before it, and the picture goes up once', async () => {
  const there = await atPartner();
  let app = await startApp('pictures');
  await app.goOnline();
  await listChannels(app.client);
  // A function, because app is replaced after the restart and the channel must then come from the
  // new client.
  const here = () => app.client.channel('messaging', there.id);
  await control('fail', { path: '/images', status: '0' });
  const picture = await keepPicture(app, 'x-quang.png');
  const message = await write(app, here(), 'X', [picture]);
  await write(app, here(), 'Phim trên là của giường 12');
  assert.equal(await app.store.countUnsent(), 2);
  await kill(app);

  // Not online yet: the message and its picture's local address can only come from the store.
  app = await startApp('pictures');
  await app.store.loadMessages(here());
  assert.equal(here().state.messages.at(-2)?.attachments?.[0]?.image_url, picture.image_url);
  await control('fail', { path: '/images', status: '' });
  // Sending must also survive a lost answer: the partner still has the picture's message just
  // before the text, under the id it got on the phone.
  await control('lose-answer', { path: '/messages' });
  await app.goOnline();
  await until(() => ownTexts(there).at(-1) === 'Phim trên là của giường 12');
  const arrived = there.state.messages.at(-2);
  assert.equal(arrived?.id, message.id);
  // The partner gets a web address, not the phone's own. A missing picture becomes an empty text,
  // which doesn't match.
  assert.match(arrived?.attachments?.[0]?.image_url ?? '', /^http/);
  await until(() => copies.size === 0);
});

test('the answers in a thread and a draft are there without a connection', async () => {
  const there = await atPartner();
  let app = await startApp('threads');
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);
  const { message: parent } = await there.sendMessage({ text: 'Hỏi' });
  assert.ok(parent);
  await there.sendMessage({ text: 'Một', parent_id: parent.id });
  await here().getReplies(parent.id, { limit: 50 });
  // The first answer was fetched with getReplies; this one has to reach the open thread by itself.
  await there.sendMessage({ text: 'Hai', parent_id: parent.id });
  await until(() => here().state.threads.get(parent.id)?.length === 2);
  await app.store.keepDraft(here(), parent.id, 'sealed');
  // Leaves the background work a moment before the app is killed.
  await wait(300);
  await kill(app);

  // goOnline is left out on purpose: whatever is found now was stored.
  app = await startApp('threads');
  await app.store.loadMessages(here());
  await app.store.loadReplies(here(), parent.id, 50);
  const texts = here()
    .state.threads.get(parent.id)
    ?.map(({ text }) => text);
  assert.deepEqual(texts, ['Một', 'Hai']);
  // The answers must not slip into the main list, where the question stays last.
  assert.equal(here().state.messages.at(-1)?.text, 'Hỏi');
  // Drafts are kept by thread: the one under the parent is there, while the channel itself has
  // none.
  assert.deepEqual(
    [await app.store.getDraft(here(), parent.id), await app.store.getDraft(here())],
    ['sealed', undefined],
  );
});

test('what waits to be corrected or deleted shows that, also after a restart', async () => {
  const there = await atPartner();
  let app = await startApp('changes');
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);
  const dose = await write(app, here(), 'Liều 50 mg');
  const slip = await write(app, here(), 'Nhầm nhóm');
  await until(() => there.lastMessage()?.id === slip.id);
  await until(async () => (await app.store.countUnsent()) === 0);

  // Gives for each of the two messages what the screen would tell and whether a change still
  // waits. Looking them up by id in here() makes it work after the restart, too.
  const shown = () =>
    [dose, slip].map(({ id }) => {
      const found = here().state.messages.find((message) => message.id === id);
      return [found?.type === 'deleted' ? 'deleted' : found?.text, !!found && isWaiting(found)];
    });
  const changed = (waits: boolean) => [
    ['Liều 500 mg', waits],
    ['deleted', waits],
  ];
  // Both messages have been sent by now, so what fails is their correction and deletion.
  await control('fail', { path: 'chat/messages/', status: '0' });
  await app.store.editMessage(here(), { id: dose.id, text: 'Liều 5 mg' });
  // The second correction replaces the first: only 500 mg may be shown or arrive.
  await app.store.editMessage(here(), { id: dose.id, text: 'Liều 500 mg' });
  await app.store.deleteMessage(here(), slip);
  assert.deepEqual(shown(), changed(true));
  // The service still tells the old text.
  await here().watch();
  assert.deepEqual(shown(), changed(true));
  await kill(app);

  app = await startApp('changes');
  await app.goOnline();
  await listChannels(app.client);
  // The list has just come from the service with the old texts again, and the waiting changes must
  // still lie on top.
  assert.deepEqual(shown(), changed(true));
  await control('fail', { path: 'chat/messages/', status: '' });
  await until(() => there.state.messages.some(({ text }) => text === 'Liều 500 mg'));
  // The partner may see the new text before the phone has its answer, so the waiting marks are
  // awaited separately.
  await until(() => shown().every(([, waits]) => !waits));
  assert.deepEqual(shown(), changed(false));
});

test('what a colleague wrote while the doctor’s message waited is unread after a restart, too', async () => {
  const there = await atPartner();
  let app = await startApp('unseen');
  const start = async () => {
    // The stored channels go in before the connection, so the stored read state meets what the
    // service tells.
    app.client.hydrateActiveChannels(await app.store.getOwnChannels());
    await app.goOnline();
    await listChannels(app.client);
    return app.client.channel('messaging', there.id);
  };
  let here = await start();
  await here.markRead();
  await control('fail', { path: '/messages', status: '0' });
  // Written before the colleague's message but delivered after it. Its delivery must not mark hers
  // as read.
  const waiting = await write(app, here, 'Giữ liều cũ');
  await control('fail', { path: '/messages', status: '' });
  const { message } = await there.sendMessage({ text: 'Kali 6,8!' });
  await until(() => here.countUnread() === 1);
  await app.store.finish();
  await until(() => statusOf(here, waiting) === 'received');
  await wait(300);

  // Twice, because the first restart could show the right count and yet store a wrong one for the
  // second.
  for (const _ of [1, 2]) {
    await kill(app);
    app = await startApp('unseen');
    here = await start();
    assert.equal(here.countUnread(), 1);
    assert.ok(message && Number(here.lastRead()) < Date.parse(String(message.created_at)));
    await wait(300);
  }
  // True once every read mark the partner knows of has reached the colleague's message.
  const isSeen = () =>
    Object.values(there.state.read).every(
      ({ last_read }) => new Date(last_read) >= new Date(String(message?.created_at)),
    );
  // The restarts alone must not have told her that it was read; only markRead below may.
  assert.ok(!isSeen());
  await here.markRead();
  await until(async () => isSeen());
  await wait(300);
  await kill(app);
  app = await startApp('unseen');
  assert.equal((await start()).countUnread(), 0);
});

test('a message that has waited overnight goes out only when the doctor sends it again', async () => {
  const there = await atPartner();
  const app = await startApp('overnight');
  await app.goOnline();
  await listChannels(app.client);
  const here = app.client.channel('messaging', there.id);
  await control('fail', { path: '/messages', status: '0' });
  const order = await write(app, here, 'Tiêm 10 đơn vị ngay');
  // 13 hours later. Only Date is mocked, so real timers, and with them the waiting in until, keep
  // running.
  mock.timers.enable({ apis: ['Date'], now: Date.now() + 13 * 3600_000 });
  await control('fail', { path: '/messages', status: '' });
  await app.store.finish();
  // With requests let through again, the old order must end as failed instead of reaching the
  // partner.
  await until(() => statusOf(here, order) === 'failed');
  assert.ok(!ownTexts(there).includes('Tiêm 10 đơn vị ngay'));

  // Sent by hand, the same message goes out in spite of its age.
  await app.store.sendMessage(here, order);
  await until(() => ownTexts(there).at(-1) === 'Tiêm 10 đơn vị ngay');
  mock.timers.reset();
});

test('a correction from a phone without a connection does not undo a later one from elsewhere', async () => {
  const there = await atPartner();
  const app = await startApp('overtaken');
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);
  const [stopped, kept] = [
    await write(app, here(), 'Heparin 5000 đơn vị'),
    await write(app, here(), 'Kali 20 mEq'),
  ];
  await until(async () => (await app.store.countUnsent()) === 0);

  await app.client.disconnect();
  await app.store.loadMessages(here());
  // The phone's clock is fast, which it doesn't know yet.
  mock.timers.enable({ apis: ['Date'], now: Date.now() + 3600_000 });
  // Both corrections are made without a connection and stamped an hour ahead. The one to stopped
  // must still lose to the later one from the computer.
  await control('fail', { path: 'chat/messages/', status: '0' });
  await app.store.editMessage(here(), { id: stopped.id, text: 'Heparin 2500 đơn vị' });
  await app.store.editMessage(here(), { id: kept.id, text: 'Kali 15 mEq' });
  // The mocked clock stands still, so without this tick both corrections of kept would bear the
  // same time.
  mock.timers.tick(1);
  await app.store.editMessage(here(), { id: kept.id, text: 'Kali 10 mEq' });
  mock.timers.reset();
  await control('fail', { path: 'chat/messages/', status: '' });
  const { client: computer } = await connect('doctor');
  // Made at real time after the phone's correction, though the phone's stamp looks an hour newer.
  await computer.updateMessage({ id: stopped.id, text: 'Ngưng heparin' });
  await app.goOnline();
  await listChannels(app.client);
  await until(() => ownTexts(there).at(-1) === 'Kali 10 mEq');
  const found = () => here().state.messages.find(({ id }) => id === stopped.id);
  await until(() => found()?.refused === 'update-message');
  // The refused correction doesn't vanish: its text stays beside the newer one on the phone, while
  // the correction of the other message goes through.
  assert.deepEqual(
    [found()?.text, found()?.refused_text, ...ownTexts(there).slice(-2)],
    ['Ngưng heparin', 'Heparin 2500 đơn vị', 'Ngưng heparin', 'Kali 10 mEq'],
  );
});

test('nobody agrees to a correction that came while he had no connection', async () => {
  const there = await atPartner();
  const app = await startApp('agreed');
  await app.goOnline();
  await listChannels(app.client);
  const here = () => app.client.channel('messaging', there.id);
  const orders = ['Giường 7: nhịn ăn', 'Giường 8: nhịn ăn'];
  const ids: string[] = [];
  // One after the other, so that the order in the channel is certain.
  for (const text of orders) ids.push((await there.sendMessage({ text })).message?.id ?? '');
  await until(() => here().lastMessage()?.text === orders[1]);

  await app.client.disconnect();
  // The store may lag behind the screen, so it is read again until it holds the second order.
  await until(async () => {
    await app.store.loadMessages(here());
    return here().lastMessage()?.text === orders[1];
  });
  await control('fail', { path: 'chat/messages/', status: '0' });
  // Both likes wait on the phone. The partner then changes only the first order, so only the
  // second like still fits what the doctor read.
  for (const id of ids) await app.store.sendReaction(here(), id, 'like', { enforce_unique: true });
  await control('fail', { path: 'chat/messages/', status: '' });
  const { client: colleague } = await connect('partner');
  await colleague.updateMessage({ id: ids[0] ?? '', text: 'Giường 7: được ăn' });
  await wait(2000);
  await app.goOnline();
  await listChannels(app.client);
  const found = (channel: typeof there, id?: string) =>
    channel.state.messages.find((message) => message.id === id);
  for (const channel of [there, here()])
    await until(() => found(channel, ids[1])?.latest_reactions?.length === 1);
  await until(() => found(here(), ids[0])?.refused === 'send-reaction');
  const left = [there, here()].map((channel) =>
    ids.map((id) => found(channel, id)?.latest_reactions?.length),
  );
  // Rows are the partner's view and the phone's, columns the two orders: no like on the changed
  // one, one on the other.
  assert.deepEqual(left, [
    [0, 1],
    [0, 1],
  ]);
});
