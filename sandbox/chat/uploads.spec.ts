/*
 * Checks how messages with pictures get out when uploads hang, break off, are already under way or
 * are cancelled. Most tests start an app, replace sendImage on its channel with a version that
 * records or delays uploads, and then look at the recorded names, the status of the message and
 * what the partner received. One test drives the file sender alone, with a simple channel and
 * storage in place of the real ones. The kept copies of pictures are shared state: they have to
 * last until their message is sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { ChatChannel } from '../../src/platform/chat/ChatChannel.ts';
import type { ChatMessage } from '../../src/platform/chat/records.ts';
import { until } from '../testServer.ts';
import { idOf, listChannels } from './testPhones.ts';
import { type App, statusOf, testStores, write } from './testStores.ts';

const { control, connect, startApp, atPartner, copies, keepPicture } = testStores();

const { FileSender } = await import('../../src/platform/chatStore/FileSender.ts');

/**
 * What an attachment looks like after its upload: it has an address and no trace of the local
 * file.
 */
const SENT = { type: 'image', image_url: 'https://chat/phim.png' };

/** The doctor's side of a direct channel, and the names of the pictures that go up there */
const watchUploads = ({ client }: App, id = '') => {
  const here = client.channel('messaging', id);
  // Bound before the method is replaced, so that the original keeps its this and the replacement
  // does not call itself.
  const send = here.sendImage.bind(here);
  const names: string[] = [];
  here.sendImage = (uri, name = '', ...others) => {
    // Noted before the upload starts, so attempts that fail are in the list too.
    names.push(name);
    return send(uri, name, ...others);
  };
  return { here, names };
};

test('an upload that is never answered is tried again, and holds up none behind it', async () => {
  const there = await atPartner();
  const app = await startApp('silent');
  await app.goOnline();
  await listChannels(app.client);
  // Short enough for the unanswered upload to be given up within the test.
  app.client.rest.timeout = 300;
  const { here, names } = watchUploads(app, there.id);
  await control('next-answer', { path: '/images', silent: 'yes', status: '', body: '' });
  const first = await write(app, here, 'Phim phổi', [await keepPicture(app, '1.png')]);
  const second = await write(app, here, 'Phim gối', [await keepPicture(app, '2.png')]);
  await until(() => statusOf(here, second) === 'received');
  await until(() => statusOf(here, first) === 'received');
  // Sorted, because the second attempt at 1.png may come before or after 2.png. Two entries for
  // the first picture and one for the second are what counts.
  assert.deepEqual(names.toSorted().join(), '1.png,1.png,2.png');
  assert.ok(there.state.messages.some(({ id }) => id === first.id));
});

test('a picture that has gone up stays up, whatever becomes of the others', async () => {
  const there = await atPartner();
  const app = await startApp('four');
  await app.goOnline();
  await listChannels(app.client);
  const { here, names } = watchUploads(app, there.id);
  const pictures = [];
  for (const name of ['1.png', '2.png', '3.png']) pictures.push(await keepPicture(app, name));
  // This is already the recording version, so a name enters the list when it is called and not
  // before.
  const send = here.sendImage;
  here.sendImage = async (uri, name, ...others) => {
    // On the first attempt the name is not in the list yet, and the line is broken just before the
    // upload. The second attempt finds it there and leaves the line alone.
    if (name === '3.png' && !names.includes('3.png')) await control('fail', LINE_BREAKS);
    return send(uri, name, ...others);
  };
  const message = await write(app, here, 'Ba phim', pictures);
  await until(() => names.length === 3);
  await control('fail', { ...LINE_BREAKS, status: '' });
  await until(() => statusOf(here, message) === 'received');
  // Just the third picture goes up twice; the first two keep the addresses they already have.
  assert.deepEqual(names, ['1.png', '2.png', '3.png', '3.png']);
  const urls = there.lastMessage()?.attachments?.map(({ image_url }) => image_url?.slice(0, 4));
  // No copy is left after sending, as the message now points to the uploaded pictures.
  assert.deepEqual([urls, copies.size], [['http', 'http', 'http'], 0]);
});

/**
 * Declared below the test that uses it, which works because the value is read inside a callback,
 * long after the module has been evaluated.
 */
const LINE_BREAKS = { path: '/images', status: '0' };

test('a message goes on with the upload that was under way, or begins it anew when that fails', async () => {
  const there = await atPartner();
  const app = await startApp('begun');
  await app.goOnline();
  await listChannels(app.client);
  const { here, names } = watchUploads(app, there.id);
  // Hands over an upload that was begun before the message was written, and then writes a message
  // that refers to the kept copy.
  const sendWith = async (name: string, attachment: Promise<typeof SENT>) => {
    const uri = 'data:image/png;base64,aGVsbG8=';
    const { copy, address } = await app.store.keepFile({ uri, name }, { attachment, abort() {} });
    const originalFile = { copy, name, mimeType: 'image/png', isPicture: true };
    return write(app, here, name, [{ type: 'image', image_url: address, originalFile }]);
  };
  let finish = (_: typeof SENT) => {};
  const film = await sendWith('phim.png', new Promise((resolve) => (finish = resolve)));
  // The upload ends after the message has been written, so the message has to wait for it.
  finish(SENT);
  await until(() => statusOf(here, film) === 'received');
  assert.equal(there.lastMessage()?.attachments?.[0]?.image_url, SENT.image_url);

  const other = await sendWith('khac.png', Promise.reject(new Error('Network Error')));
  await until(() => statusOf(here, other) === 'received');
  // The first picture is missing here because its running upload was used; the second had to be
  // uploaded anew since its own had failed.
  assert.deepEqual(names, ['khac.png']);
});

test('pictures whose uploads broke off together go again together', async () => {
  const tried: string[] = [];
  // The file sender gets a channel that can do nothing but upload, so any other call on it would
  // fail the test.
  const channel = {
    sendImage: async (_: string, name: string) => {
      tried.push(name);
      return { file: SENT.image_url };
    },
  } as unknown as ChatChannel;
  const files = new FileSender({
    keep: async ({ name }) => name,
    addressOf: async (copy) => copy,
    drop: async () => {},
  });
  const attachments = [];
  for (const name of ['1.png', '2.png']) {
    // The upload has failed before it is handed over, so both pictures start from a broken one.
    const attachment = Promise.reject(new Error('No line'));
    const { copy } = await files.keep({ uri: name, name }, { attachment, abort() {} });
    attachments.push({ type: 'image', originalFile: { copy, name, isPicture: true } });
  }
  const message: ChatMessage = { id: 'm1', type: 'regular', created_at: '', attachments };
  const sent = await files.send(channel, message, async () => {});
  assert.deepEqual(tried, ['1.png', '2.png']);
  // The comparison is strict, so originalFile has to be gone from the attachments that are sent.
  assert.deepEqual(sent.attachments, [SENT, SENT]);
});

test('who signs out during an upload and in again finds his message sent', async () => {
  const there = await atPartner();
  const first = await startApp('left');
  await first.goOnline();
  await listChannels(first.client);
  const { here } = watchUploads(first, there.id);
  let finish = () => {};
  const isOver = new Promise<void>((resolve) => (finish = resolve));
  const send = here.sendImage;
  // Holds the upload back until finish() is called, and so lets it outlast the sign-out.
  here.sendImage = (...file) => isOver.then(() => send(...file));
  const message = await write(first, here, 'Phim', [await keepPicture(first, 'phim.png')]);
  // Gives the upload time to begin before the store is stopped.
  await wait(300);
  first.store.stop();

  const second = await startApp('left');
  await second.goOnline();
  await listChannels(second.client);
  await until(() => second.store.getSyncStatus());
  // The old upload ends only when the second app is online on the same store.
  finish();
  // Found by its id, so it has to be the message that was written before the sign-out.
  const hasArrived = () => there.state.messages.some(({ id }) => id === message.id);
  await until(hasArrived);
  assert.ok(hasArrived());
});

test('the upload of a deleted message ends, and holds up no other', async () => {
  const there = await atPartner();
  const app = await startApp('deleted');
  await app.goOnline();
  await listChannels(app.client);
  const { here } = watchUploads(app, there.id);
  const send = here.sendImage;
  here.sendImage = (uri, name, type, options) => {
    if (name !== 'nham.png') return send(uri, name, type, options);
    // This upload ends by its abort signal alone. If deleting the message did not abort it, it
    // would stay open for good.
    return new Promise((_, reject) => {
      options?.signal?.addEventListener('abort', () => reject(new Error('canceled')));
    });
  };
  const wrong = await write(app, here, 'Nhầm', [await keepPicture(app, 'nham.png')]);
  await wait(300);
  const right = await write(app, here, 'Phim', [await keepPicture(app, 'phim.png')]);
  // The second message is already waiting behind the first, and gets through after the deletion.
  await app.store.deleteMessage(here, wrong);
  await until(() => statusOf(here, right) === 'received');
  assert.equal(statusOf(here, right), 'received');
});

test('no colleague has a phone upload and delete its own files by naming them in a message', async () => {
  const there = await atPartner();
  const app = await startApp('named');
  await app.goOnline();
  await listChannels(app.client);
  const { here, names } = watchUploads(app, there.id);
  const { originalFile } = await keepPicture(app, 'ho-so.png');
  // The attachment names a picture that the doctor's phone has kept, as though it came from his
  // own unsent message.
  const attachments = [{ type: 'file', title: 'Lịch trực.pdf', originalFile }];
  // The cid contains a colon and has to be encoded to form one part of the path.
  const path = `channels/${encodeURIComponent(there.cid)}/messages`;
  const { client: partner } = await connect('partner');
  await partner.rest.request('POST', path, { message: { attachments } });
  const last = () => here.state.messages.at(-1);
  await until(() => last()?.attachments?.[0]?.title === 'Lịch trực.pdf');
  const { id = '' } = last() ?? {};
  const stored = () =>
    app.database.executeSqlBatch(idOf('doctor'), [['SELECT id FROM messages WHERE id = ?', id]]);
  // The message has to be in the doctor's store before the reaction, so that it is handled as a
  // stored one.
  await until(async () => (await stored())[0]?.length === 1);
  await app.store.sendReaction(here, id, 'like');
  await until(() => there.lastMessage()?.reaction_counts?.like === 1);
  // Nothing was uploaded and the copy is still there: what a received message says of local files
  // has no effect.
  assert.deepEqual([names, copies.has('ho-so.png'), last()?.status], [[], true, 'received']);
});
