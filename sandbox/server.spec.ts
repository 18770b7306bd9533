import assert from 'node:assert/strict';
import { test } from 'node:test';
import { io } from 'socket.io-client';
import { testServer } from './testServer.ts';

const { send, signIn, address } = testServer();

test('nothing that was uploaded runs in a browser, whatever its sender calls it', async () => {
  const { token, get } = await signIn();
  const { token: chat } = (await get('api/go/getStream/generateToken')).body;
  const { channels } = (
    await send('POST', 'api/chat/channels/query', { filter_conditions: {} }, chat)
  ).body;
  const upload = async (type: string, path: string, by: string) => {
    const form = new FormData();
    form.append('file', new File(['<svg onload="alert(1)">'], 'lich-truc.html', { type }));
    const { fileUrl, file = fileUrl } = (await send('POST', path, form, by)).body;
    return (await fetch(file)).headers;
  };
  for (const type of [
    ...['image/png', 'video/mp4', 'audio/mp4'],
    // A script in a document may open dialogs, which browsers head with the site's name.
    ...[
      'application/pdf',
      'text/html',
      'image/svg+xml',
      'video/x+xml',
      'application/xhtml+xml',
      'text/xml',
      '',
    ],
  ]) {
    const isShown = /png|mp4/.test(type);
    for (const headers of [
      await upload(type, 'api/go/core/files/requestUpload', token),
      await upload(type, `api/chat/channels/${channels[0].channel.cid}/files`, chat),
    ]) {
      assert.equal(headers.get('X-Content-Type-Options'), 'nosniff');
      assert.equal(headers.get('Content-Disposition'), isShown ? null : 'attachment', type);
      assert.doesNotMatch(headers.get('Content-Type') ?? '', /svg/, 'it would be drawn');
      assert.equal(/sandbox/.test(headers.get('Content-Security-Policy') ?? ''), !isShown);
    }
  }
});

test('no answer stays in the browser for whoever signs in next', async () => {
  const { token } = await signIn();
  const headers = { Authorization: `Bearer ${token}` };
  const keptFor = async (path: string) =>
    (await fetch(`${address()}/${path}`, { headers })).headers.get('Cache-Control');
  assert.equal(await keptFor('api/doctor/person-diseases/7001'), 'no-store');
  assert.equal(await keptFor('api/go/getStream/generateToken'), 'no-store');
  assert.equal(await keptFor('storage/patients/nu-3001.png'), 'no-store');
  assert.equal(await keptFor('files/samples/ket-qua.png'), 'no-store');
  assert.match((await keptFor('storage/avatars/nu-doctor.png')) ?? '', /max-age/);
});

test('the app learns the time, also on a page from another address', async () => {
  const { headers } = await fetch(`${address()}/api/go/auth/doctor/v2/me`);
  assert.equal(headers.get('Access-Control-Expose-Headers'), 'Date');
});

test('nobody sends more over a line than the phones of others can take', async () => {
  const socket = io(`${address()}/rooms`, { forceNew: true, reconnection: false });
  const end = new Promise((resolve) => socket.on('disconnect', resolve));
  socket.emit('enter', { pass: '', name: 'x'.repeat(1_000_000) }, () => {});
  const timeout = setTimeout(() => socket.close(), 5000);
  assert.notEqual(await end, 'io client disconnect');
  clearTimeout(timeout);
});
