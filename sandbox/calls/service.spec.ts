import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { io, type Socket } from 'socket.io-client';
import type {
  CallState,
  ClientMessages,
  ServerMessages,
} from '../../src/platform/calls/protocol.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { testServer, until } from '../testServer.ts';
import { findMissedCall, VoiceCall } from './VoiceCall.ts';

const { send, signIn, address } = testServer();
const open: Socket[] = [];
after(() => {
  for (const socket of open) socket.close();
});

const identityOf = (user: string) => `BS${accountByEmail(`${user}@zeva.test`)?.id}`;

/** A signed-in device with a key for its next call. */
const device = async (user: string) => {
  const { post } = await signIn(user);
  const { body } = await post('api/core/v1/twilio-voice/token');
  assert.ok(!('code' in body), 'a code would hide the token from the app');
  const socket: Socket<ServerMessages, ClientMessages> = io(`${address()}/voice`, {
    forceNew: true,
    transports: ['websocket'],
  });
  open.push(socket);
  const states: CallState[] = [];
  socket.on('state', (_, state) => states.push(state));
  const name = `${user} ${open.length}`;
  const accessToken: string = body.data;
  assert.ok(await socket.emitWithAck('register', accessToken, name));
  return { socket, states, name, accessToken, key: `key of ${name}` };
};

type Device = Awaited<ReturnType<typeof device>>;

const call = ({ socket, key, accessToken }: Device, to: string, from?: string) =>
  socket.emitWithAck('call', key, accessToken, { to, from });
const invite = ({ socket, key, name }: Device, callSid = '') =>
  socket.emitWithAck('invite', key, callSid, name);

test('the first device that answers has the call, the others stop ringing', async () => {
  const [anh, phone, browser, stranger] = await Promise.all(
    ['doctor', 'hospital', 'hospital', 'partner'].map(device),
  );
  assert.ok(anh && phone && browser && stranger);
  const placed = await call(anh, identityOf('hospital'), identityOf('doctor'));
  const invites = await Promise.all([phone, browser].map((it) => invite(it, placed?.callSid)));
  assert.equal(invites[0]?.from, identityOf('doctor').slice(2));
  assert.equal(await invite(stranger, placed?.callSid), null, 'it is not for this device');

  phone.socket.emit('answer', phone.key);
  await until(() => browser.states.length > 0 && anh.states.length > 1);
  assert.deepEqual(anh.states, ['ringing', 'connected']);
  assert.deepEqual(phone.states, ['connected']);
  assert.deepEqual(browser.states, ['elsewhere']);
  assert.equal(await call(stranger, identityOf('hospital')).then((seat) => !!seat), true);
  await until(() => stranger.states.length > 0);
  assert.deepEqual(stranger.states, ['busy']);

  await phone.socket.emitWithAck('end', phone.key);
  await until(() => anh.states.length > 2);
  assert.equal(anh.states.at(-1), 'ended');
});

test('who was away or talked during a call hears of it later, on his own devices only', async () => {
  const [anh, ha, lan] = await Promise.all(['doctor', 'hospital', 'lan.pham'].map(device));
  assert.ok(anh && ha && lan);
  const away = await call(anh, identityOf('hospital'));
  await anh.socket.emitWithAck('end', anh.key);
  await call(ha, 'BN3001');
  const busy = await call(anh, identityOf('hospital'));
  await until(() => anh.states.includes('busy'));
  await ha.socket.emitWithAck('end', ha.key);
  for (const placed of [away, busy]) {
    const heard = await invite(ha, placed?.callSid);
    assert.ok(heard && 'missedAt' in heard);
    assert.equal(heard.from, identityOf('doctor').slice(2));
    assert.equal(await invite(lan, placed?.callSid), null);
  }
});

test('nobody rings the patients of others by counting up to their numbers', async () => {
  assert.equal(await call(await device('new'), 'BN3001'), null);
});

test('a patient calls for help also while somebody rings him', async () => {
  const colleague = await device('quynh.bui');
  await device('hung.vo');
  const { post } = await signIn('hung.vo');
  await post('api/auth/devices', { device_id: 'his phone', device_token: 'his token' });
  const body = { caller: 'Bùi Quốc Việt', email: 'hung.vo@zeva.test' };
  const cry = async () => (await send('POST', 'sandbox/voice-call', body)).status;
  assert.ok(await call(colleague, 'BN3006'));
  assert.equal(await cry(), 204);
  assert.equal(colleague.states.at(-1), 'busy');
  assert.equal(await cry(), 409, 'he has one call at a time');
});

test('nobody keeps a colleague’s line by answering his own call to her', async () => {
  const [rival, yen] = [await device('duc.tran'), await device('yen.dang')];
  const placed = await call(rival, identityOf('yen.dang'));
  rival.socket.emit('answer', rival.key);
  assert.equal(await rival.socket.emitWithAck('resume', rival.key), 'ringing');
  assert.ok(await invite(yen, placed?.callSid), 'her phone rings, and she can end it');
  await rival.socket.emitWithAck('end', rival.key);
});

test('nobody keeps a colleague’s line by a call that rings nowhere, as his script takes no answer', async () => {
  const rival = await device('duc.tran');
  await device('yen.dang');
  const { post } = await signIn('yen.dang');
  await post('api/auth/devices', { device_id: 'hers', device_token: 'hers' });
  const phone = io(`${address()}/push`, { auth: { token: 'hers' }, transports: ['websocket'] });
  open.push(phone);
  const callers: string[] = [];
  phone.on('message', ({ data }) => callers.push(data.twi_from));
  await phone.emitWithAck('ping');
  const { socket, key, accessToken } = rival;
  (socket as Socket).emit('call', key, accessToken, { to: identityOf('yen.dang') });
  assert.equal(await socket.emitWithAck('resume', key), 'ringing');
  await phone.emitWithAck('ping');
  assert.deepEqual(callers, [identityOf('duc.tran').slice(2)]);
  await socket.emitWithAck('end', key);
});

test('a device keeps its call over a new connection', async () => {
  const anh = await device('doctor');
  await call(anh, 'BN3001');
  anh.socket.disconnect().connect();
  assert.equal(await anh.socket.emitWithAck('resume', anh.key), 'ringing');
  await until(() => anh.states.at(-1) === 'connected');
  assert.equal(anh.states.at(-1), 'connected');
  await anh.socket.emitWithAck('end', anh.key);
  assert.equal(await anh.socket.emitWithAck('resume', anh.key), null);
});

test('a call rings on when one of the devices loses its connection', () => {
  const states: CallState[] = [];
  const party = (accountId: number) => ({
    accountId,
    tell: (state: CallState) => void states.push(state),
  });
  const [phone, browser] = [party(2), party(2)];
  const placed = new VoiceCall(party(1), 2, () => {});
  placed.ring(browser);
  placed.ring(phone);
  placed.leave(browser, 'dropped');
  assert.deepEqual(states, ['ringing']);
  placed.leave(phone);
  assert.deepEqual(states, ['ringing', 'declined', 'elsewhere', 'elsewhere']);
});

test('a script drives no patient’s call out of those that a doctor has yet to hear of', () => {
  const place = (accountId: number) => {
    const caller = { accountId, tell() {} };
    const placed = new VoiceCall(caller, 1007, () => {});
    placed.leave(caller);
    return placed.sid;
  };
  const cry = place(3001);
  const [first = ''] = Array.from({ length: 2000 }, () => place(1001));
  assert.ok(findMissedCall(cry));
  assert.equal(findMissedCall(first), undefined, 'nor does it fill the memory');
});

test('on a phone that was off, a colleague’s calls leave room for those of patients', async () => {
  const duc = await device('duc.tran');
  await device('dat.mai');
  const { post } = await signIn('dat.mai');
  await post('api/auth/devices', { device_id: 'off', device_token: 'off' });
  const patient = 'Lý Mỹ Dung';
  await send('POST', 'sandbox/voice-call', { caller: patient, email: 'dat.mai@zeva.test' });
  await send('POST', 'sandbox/voice-hang-up', { name: patient });
  for (let count = 0; count < 5; count += 1) {
    await call(duc, identityOf('dat.mai'));
    await duc.socket.emitWithAck('end', duc.key);
  }
  const phone = io(`${address()}/push`, { auth: { token: 'off' }, transports: ['websocket'] });
  open.push(phone);
  const callers: string[] = [];
  phone.on('message', ({ data }) => callers.push(data.twi_from));
  await until(() => callers.length > 1);
  await phone.emitWithAck('ping');
  assert.deepEqual(callers, ['3011', identityOf('duc.tran').slice(2)]);
});

test('nobody calls in the name of another, nobody or himself', async () => {
  const anh = await device('doctor');
  for (const [to, from] of [
    ['BN3001', identityOf('hospital')],
    ['BN1', undefined],
    ['BS3001', undefined],
    [identityOf('doctor'), undefined],
  ] as const)
    assert.equal(await call(anh, to, from), null, `${from} calls ${to}`);
});

test('a device rings no longer once it has said so or its session has ended', async () => {
  const [anh, former, other] = await Promise.all(
    ['doctor', 'conference', 'conference'].map(device),
  );
  assert.ok(anh && former && other);
  await former.socket.emitWithAck('unregister', former.name);
  const placed = await call(anh, identityOf('conference'));
  assert.equal(await invite(former, placed?.callSid), null);
  assert.ok(await invite(other, placed?.callSid));
  await anh.socket.emitWithAck('end', anh.key);

  await send('POST', 'sandbox/expire-session', { email: 'conference@zeva.test' });
  await call(anh, identityOf('conference'));
  await until(() => anh.states.length > 2);
  assert.deepEqual(anh.states, ['ringing', 'ended', 'declined']);
  assert.equal(await call(other, 'BN3001'), null, 'the access token ends with the session too');
});

test('whoever has stolen a session answers no call any more once the doctor has a new password', async () => {
  const [anh, thief] = [await device('doctor'), await device('duc.tran')];
  const here = await signIn('duc.tran');
  const ring = async () => {
    const placed = await call(anh, identityOf('duc.tran'));
    return !!(await invite(thief, placed?.callSid));
  };
  assert.ok(await ring());
  await here.changePassword();
  thief.socket.emit('answer', thief.key);
  assert.equal(await thief.socket.emitWithAck('resume', thief.key), null);
  assert.deepEqual(thief.states, ['elsewhere']);
  assert.deepEqual(anh.states, ['ringing'], 'the doctor’s own phone may still answer');
  await anh.socket.emitWithAck('end', anh.key);

  const talking = await device('lan.pham');
  const placed = await call(anh, identityOf('lan.pham'));
  await invite(talking, placed?.callSid);
  talking.socket.emit('answer', talking.key);
  await until(() => anh.states.at(-1) === 'connected');
  await (await signIn('lan.pham')).changePassword();
  await until(() => anh.states.at(-1) !== 'connected');
  assert.equal(anh.states.at(-1), 'dropped');
});

test('a patient calls a doctor once his phone hears of the pushes that announce calls, too', async () => {
  const ring = async () => {
    const body = { caller: 'Nguyễn Thị Hoa', email: 'thu.quach@zeva.test' };
    return (await send('POST', 'sandbox/voice-call', body)).status;
  };
  await device('thu.quach');
  assert.equal(await ring(), 409);
  const { post } = await signIn('thu.quach');
  await post('api/auth/devices', { device_id: 'a phone', device_token: 'a token' });
  assert.equal(await ring(), 204);
});
