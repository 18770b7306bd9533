import assert from 'node:assert/strict';
import { once } from 'node:events';
import { request } from 'node:http';
import { test } from 'node:test';
import { accountByEmail, PASSWORD } from '../doctors/accounts.ts';
import { testServer } from '../testServer.ts';

const { send, signIn, address } = testServer();

test('sign-in refuses in the three ways that the app tells apart', async () => {
  const refused = (username: string, password = '') =>
    send('POST', 'api/auth/login', { username, password });

  const empty = await refused('doctor');
  assert.equal(empty.status, 422);
  assert.deepEqual(Object.keys(empty.body.errors), ['username', 'password']);

  const locked = await refused('locked@zeva.test', 'x');
  assert.equal(locked.body.status, 414);

  const wrong = await refused('doctor@zeva.test', 'x');
  assert.equal(wrong.status, 400);
  assert.equal(typeof wrong.body.message, 'string');
});

test('no odd address at the sign-in keeps all others waiting', async () => {
  const start = performance.now();
  const username = `${'@.'.repeat(2000)}${'.'.repeat(4000)}\t`;
  assert.equal((await send('POST', 'api/auth/login', { username, password: 'x' })).status, 422);
  assert.ok(performance.now() - start < 5000);
});

test('nobody finds a password by trying, wherever it is asked for', async () => {
  const email = 'hung.vo@zeva.test';
  const { post } = await signIn('hung.vo');
  const ways = [
    (password: string) => send('POST', 'api/auth/login', { username: email, password }),
    (password: string) => send('POST', 'second/api/go/userlogin', { email, password }),
    (password: string) => post('api/auth/password', { old_password: password }),
  ];
  for (let tries = 0; tries < 10; tries += 1) for (const ask of ways) await ask(`guess ${tries}`);
  for (const ask of ways) assert.equal((await ask(PASSWORD)).status, 429);
});

test('an expired session answers 401, and another sign-in works', async () => {
  const doctor = await signIn('lan.pham');
  assert.equal((await doctor.get('api/auth/visit')).status, 200);
  await send('POST', 'sandbox/expire-session', { email: 'lan.pham@zeva.test' });
  assert.equal((await doctor.get('api/auth/visit')).status, 401);
  assert.equal((await (await signIn('lan.pham')).get('api/auth/visit')).status, 200);
});

test('whoever has a session of a doctor loses it with the new password', async () => {
  const [here, thief] = [await signIn('duc.tran'), await signIn('duc.tran')];
  const second = (name: string, body: object) => send('POST', `second/api/go/${name}`, body);
  const words = { email: 'duc.tran@zeva.test', password: PASSWORD };
  const { refreshToken } = (await second('userlogin', words)).body.data;
  const renew = () => second('refresh-token', { refresh_token: refreshToken });
  assert.equal((await renew()).status, 200);
  const { token } = (await thief.get('api/go/sendbird/access_token')).body;
  const chat = `${address()}/api/hospital-chat/v3/users/${accountByEmail(words.email)?.id}/metadata`;
  const openChat = async () => (await fetch(chat, { headers: { 'Api-Token': token } })).status;
  assert.equal(await openChat(), 200);
  const headers = { Authorization: `Bearer ${thief.token}`, 'Content-Length': 2 };
  const slow = request(`${address()}/api/doctor/twl-video/token`, { method: 'POST', headers });
  const answered = once(slow, 'response');
  slow.flushHeaders();
  await thief.get('api/auth/visit');
  await here.changePassword();
  const statusFor = async ({ get }: typeof here) => (await get('api/auth/visit')).status;
  assert.deepEqual([await statusFor(here), await statusFor(thief)], [200, 401]);
  slow.end('{}');
  const [reply] = await answered;
  slow.destroy();
  assert.equal(reply.statusCode, 401, 'what he had begun gives him new tokens');
  assert.equal((await renew()).status, 403, 'the second back end still lets him in');
  assert.equal(await openChat(), 400, 'the hospitals’ chat still lets him in');
});

test('whoever has copied what a session was given loses it with the sign-out, and other devices nothing', async () => {
  const words = { email: 'yen.dang@zeva.test', password: PASSWORD };
  const open = async () => {
    const session = await signIn('yen.dang');
    const { refreshToken } = (await send('POST', 'second/api/go/userlogin', words)).body.data;
    const tokenOf = async (path: string) => (await session.get(path)).body.token;
    const chat = await tokenOf('api/go/getStream/generateToken');
    const keys = await tokenOf('api/go/virgilSecurity/generateToken');
    const copies = async () => [
      (await send('GET', 'api/chat/me', undefined, chat)).status,
      (await send('GET', 'api/encryption/backup', undefined, keys)).status,
      (await send('POST', 'second/api/go/refresh-token', { refresh_token: refreshToken })).status,
    ];
    return { session, copies };
  };
  const [phone, ward] = [await open(), await open()];
  await ward.session.signOut();
  assert.deepEqual(await ward.copies(), [401, 401, 403]);
  assert.deepEqual(await phone.copies(), [200, 200, 200]);
});

test('the second back end takes one sign-up, then knows the account and renews its tokens', async () => {
  const body = { email: 'partner@zeva.test', password: 'zeva-sandbox' };
  const call = (name: string, sent: object = body) => send('POST', `second/api/go/${name}`, sent);

  const locked = { ...body, email: 'locked@zeva.test' };
  assert.equal((await call('userlogin', locked)).status, 400, 'he is locked out of the first');
  assert.equal((await call('userlogin')).status, 400);
  assert.equal((await call('usersignup', { ...body, password: 'of a thief' })).status, 404);
  assert.equal((await call('usersignup')).status, 200);
  assert.equal((await call('usersignup')).status, 409);
  const { refreshToken } = (await call('userlogin')).body.data;
  for (const _ of ['first', 'a phone that was closed too early']) {
    const renewed = await call('refresh-token', { refresh_token: refreshToken });
    assert.ok(renewed.body.data.accessToken && renewed.body.data.refreshToken);
  }
});
