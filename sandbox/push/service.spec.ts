import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { io, type Socket } from 'socket.io-client';
import type {
  PushClientEvents,
  PushMessage,
  PushServerEvents,
} from '../../src/platform/push/records.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { testServer, until } from '../testServer.ts';

const { send, signIn, address } = testServer();
const open: Socket[] = [];
after(() => {
  for (const socket of open) socket.close();
});

const register = async (user: string, token: string, deviceId = `phone of ${user}`) => {
  const { post, token: session } = await signIn(user);
  const form = new FormData();
  const fields = { device_type: 'android', device_id: deviceId, device_token: token };
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  const { status } = await post('api/auth/devices', form);
  assert.equal(status, 200);
  return session;
};

const connect = async (token: string) => {
  const socket: Socket<PushServerEvents, PushClientEvents> = io(`${address()}/push`, {
    auth: { token },
    forceNew: true,
    transports: ['websocket'],
  });
  open.push(socket);
  const titles: (string | undefined)[] = [];
  socket.on('message', ({ notification }) => titles.push(notification?.title));
  await new Promise<void>((resolve) => socket.on('connect', resolve));
  await wait(30);
  return { socket, titles };
};

/** What has come, once there is as much as is awaited. */
const arrive = async (titles: (string | undefined)[], ...awaited: string[]) => {
  await until(() => titles.length >= awaited.length);
  assert.deepEqual(titles, awaited);
};

const push = async (user: string, title: string, how = 'front') => {
  const message: PushMessage = { notification: { title } };
  const reply = await send('POST', 'sandbox/push', { email: `${user}@zeva.test`, how, message });
  await wait(30);
  return reply.status;
};

test('a push reaches the devices of its account, and waits for those that are away', async () => {
  await register('doctor', 'a', 'phone');
  await register('doctor', 'b', 'browser');
  const browser = await connect('b');
  const stranger = await connect('c');
  await push('doctor', 'one');
  await push('doctor', 'two');
  await arrive(browser.titles, 'one', 'two');
  assert.deepEqual(stranger.titles, []);

  const phone = await connect('a');
  await arrive(phone.titles, 'one', 'two');
  await push('doctor', 'An (\u202e\nkhoa A)');
  await arrive(phone.titles, 'one', 'two', 'An ( khoa A)');
});

test('a phone that was off hears of a patient, however much a colleague has written since', async () => {
  await register('doctor', 'off', 'a phone that is off');
  await send('POST', 'sandbox/topic-comment', { topic_id: '8001', content: 'Tôi đau ngực' });
  const many = { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test', count: '110' };
  await send('POST', 'sandbox/chat-many', many);
  const { titles } = await connect('off');
  await arrive(titles, 'Nguyễn Thị Hoa đã trả lời', 'Phạm Thị Ngọc Lan');
});

test('a device belongs to whoever registered it last', async () => {
  await register('hospital', 'shared', 'ward phone');
  const { titles } = await connect('shared');
  await register('partner', 'shared', 'ward phone');
  assert.equal(await push('hospital', 'for the first'), 409);
  await push('partner', 'for the second');
  await arrive(titles, 'for the second');
  await register('hospital', 'from home', 'ward phone');
  await push('partner', 'still for the second');
  await arrive(titles, 'for the second', 'still for the second');
});

test('nothing comes after a sign-out, a deleted token or the end of the session', async () => {
  const session = await register('conference', 'x', 'x');
  await register('conference', 'y', 'y');
  await register('lan.pham', 'z', 'z');
  const [x, y, z] = await Promise.all(['x', 'y', 'z'].map(connect));
  const body = { DeviceToken: 'x', DeviceId: 'x' };
  await send('DELETE', 'api/go/core/devices/token', body, session);
  const asCopied = await send('GET', 'api/auth/visit', undefined, session);
  assert.equal(asCopied.status, 401, 'a copy of the token has ended with the sign-out');
  y?.socket.emit('forget');
  await wait(30);
  assert.equal(await push('conference', 'late'), 409);

  await send('POST', 'sandbox/expire-session', { email: 'lan.pham@zeva.test' });
  assert.equal(await push('lan.pham', 'late'), 409);
  assert.deepEqual(
    [x, y, z].flatMap((device) => device?.titles),
    [],
  );
});

test('no phone rings for a group or colleague that its doctor has muted', async () => {
  const token = await register('uyen.luong', 'u');
  const { titles } = await connect('u');
  const chat = (await send('GET', 'api/go/getStream/generateToken', undefined, token)).body.token;
  const [lan, group] = ['Phạm Thị Ngọc Lan', 'Khoa Nội tiết'];
  const write = (wanted: string) => {
    const body = { email: 'lan.pham@zeva.test', in: wanted, does: 'write', text: 'Alo' };
    return send('POST', 'sandbox/chat-colleague', body);
  };
  await write(group);
  await send('PUT', 'api/chat/channels/messaging:noi-tiet/mute', {}, chat);
  await write(group);
  await write('uyen.luong@zeva.test');
  const { id } = accountByEmail('lan.pham@zeva.test') ?? {};
  await send('PUT', `api/chat/users/${id}/mute`, {}, chat);
  await write('uyen.luong@zeva.test');
  const { post } = await signIn('lan.pham');
  const circle = (await post('api/go/circle/doctor/create', { name: 'Sao em im lặng?' })).body.data;
  const members = [{ email: 'uyen.luong@zeva.test' }];
  await post(`api/doctor/circles/${circle.id}/members`, { members });
  const notices = await send('GET', 'api/doctor/notifications', undefined, token);
  assert.match(notices.body.data.data[0].data.title, /Sao em im lặng/, 'it waits in the list');
  await push('uyen.luong', 'last');
  await arrive(titles, `${lan} (${group})`, lan, 'last');
});

test('the tap that starts an app is reported once', async () => {
  await register('doctor', 'a', 'phone');
  const started = ({ socket }: Awaited<ReturnType<typeof connect>>) =>
    new Promise((resolve) => socket.emit('started', resolve));
  const running = await connect('a');
  await push('doctor', 'tapped', 'initial');
  assert.equal(await started(running), null);
  assert.deepEqual(await started(await connect('a')), { notification: { title: 'tapped' } });
  assert.equal(await started(await connect('a')), null);
});
