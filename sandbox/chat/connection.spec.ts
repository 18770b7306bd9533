import assert from 'node:assert/strict';
import { test } from 'node:test';
import { io } from 'socket.io-client';
import type { ChatRequestError } from '../../src/platform/chat/records.ts';
import { isNetworkFailure } from '../../src/utils/isNetworkFailure.ts';
import { until } from '../testServer.ts';
import { idOf, testPhones } from './testPhones.ts';

const { address, control, colleague, credentials, connect, newClient, signIn } = testPhones();

const total = (client: { user?: { total_unread_count?: number } }) =>
  client.user?.total_unread_count ?? 0;

test('one connection per user tells his unread messages, also those of a gap', async () => {
  const { client, heard, types } = await connect('doctor');
  const first = total(client);
  const { user, token } = await credentials('doctor');
  const answers = await Promise.all([client.connect(user, token), client.connect(user, token)]);
  assert.deepEqual(
    answers.map(({ me }) => [me.id, me.total_unread_count]),
    [1, 2].map(() => [user.id, first]),
  );
  await colleague('lan.pham', 'doctor@zeva.test', 'write', 'Một');
  await until(() => total(client) > first);

  heard.splice(0);
  await control('chat-drop', { email: 'doctor@zeva.test', seconds: 0.5 });
  await until(() => heard.length > 0);
  await colleague('lan.pham', 'doctor@zeva.test', 'write', 'Hai');
  assert.equal(total(client), first + 1);
  await until(() => types().includes('connection.recovered'));
  assert.deepEqual(
    heard.filter(({ type }) => type === 'connection.changed').map(({ online }) => online),
    [false, true],
  );
  assert.equal(total(client), first + 2);

  heard.splice(0);
  await client.closeConnection();
  assert.equal(client.connection?.isHealthy, false);
  await Promise.all([client.openConnection(), client.openConnection()]);
  assert.deepEqual(
    types().filter((type) => type.startsWith('connection')),
    ['connection.closed', 'connection.changed'],
  );
});

test('a new password cuts off whoever has a token from before; the doctor stays', async () => {
  const open = async () => {
    const { get, changePassword } = await signIn('yen.dang');
    const fetchToken = async () => {
      const { status, body } = await get('api/go/getStream/generateToken');
      if (status !== 200) throw new Error('The session is over');
      return body.token;
    };
    const client = newClient(undefined, fetchToken);
    const lines: unknown[] = [];
    client.on('connection.changed', ({ online }) => lines.push(online));
    await client.connect({ id: idOf('yen.dang') }, await fetchToken());
    return { client, lines, changePassword };
  };
  const [own, thief] = [await open(), await open()];
  await own.changePassword();
  await until(() => own.lines.length === 3 && thief.lines.length === 2);
  assert.deepEqual(
    [own.lines, thief.lines],
    [
      [true, false, true],
      [true, false],
    ],
  );
  await assert.rejects(thief.client.queryChannels({}), /not valid/);
});

test('nobody stops the phones of his colleagues by coming and going, or changing his profile, on and on', async () => {
  const { heard } = await connect('doctor');
  const { client } = await connect('duc.tran');
  const { post } = await signIn('duc.tran');
  const profile = new FormData();
  profile.append('name', 'Trần Anh Đức');
  const begin = Date.now();
  for (let round = 0; round < 50; round += 1) {
    await client.closeConnection();
    await client.openConnection();
    await post('api/doctor/me', profile);
  }
  await client.closeConnection();
  const ofHim = () => heard.filter(({ user }) => user?.id === idOf('duc.tran'));
  await until(() => ofHim().at(-1)?.user?.online === false);
  assert.equal(ofHim().at(-1)?.user?.online, false, 'the last change is told');
  // One a second of each kind: of his presence and of his profile
  const most = 2 * ((Date.now() - begin) / 1000 + 2);
  assert.ok(ofHim().length < most, `${ofHim().length} events, not ${most}`);
});

test('a sign-out closes the chat that was opened in its session, and no other', async () => {
  const open = async () => {
    const { get, signOut } = await signIn('hung.vo');
    const { token } = (await get('api/go/getStream/generateToken')).body;
    const client = newClient();
    await client.connect({ id: idOf('hung.vo') }, token);
    return { client, signOut };
  };
  const [phone, ward] = [await open(), await open()];
  await ward.signOut();
  await until(() => !ward.client.connection?.isHealthy);
  assert.deepEqual(
    [phone, ward].map(({ client }) => client.connection?.isHealthy),
    [true, false],
  );
});

test('nobody gets in with a former token by waiting at the door while the password changes', async () => {
  const { changePassword } = await signIn('khanh.do');
  const { token } = await credentials('khanh.do');
  await control('chat-drop', { email: 'khanh.do@zeva.test', seconds: 1 });
  const rooms = io(`${address()}/rooms`, { reconnection: false });
  const chat = rooms.io.socket('/chat', { auth: { token } });
  const outcome = new Promise((resolve) => {
    chat.on('connect_error', ({ message }) => resolve(message)).on('connect', () => resolve('in'));
  });
  // He stands at the door when the answer comes, which was asked for after him.
  await rooms.emitWithAck('ping');
  await changePassword();
  assert.equal(await outcome, 'The token is not valid');
  rooms.io.engine.close();
});

test('another user takes the place of the first, who is heard of no more', async () => {
  const { client, heard } = await connect('doctor');
  const partner = await credentials('partner');
  const former = client.channel('messaging', 'noi-tiet');
  const late = former.watch();
  late.catch(() => {});
  await client.connect(partner.user, partner.token);
  await assert.rejects(late, /Disconnected/);
  assert.deepEqual([former.disconnected, Object.keys(client.activeChannels)], [true, []]);

  heard.splice(0);
  await colleague('lan.pham', 'doctor@zeva.test', 'write', 'Cho Minh Anh');
  await colleague('lan.pham', 'partner@zeva.test', 'write', 'Cho Huy');
  await until(() => heard.some(({ type }) => type === 'notification.message_new'));
  assert.equal(heard.filter(({ type }) => type === 'notification.message_new').length, 1);

  await client.registerDevice('phone', 'firebase', partner.user.id, 'zeva-notification');
  await client.disconnect();
  await client.setUser(partner.user, partner.token);
  assert.deepEqual(client.user?.devices, [{ id: 'phone' }]);
});

test('what was refused as one doctor left is not sent in the name of the next', async () => {
  const [first, next] = [await credentials('doctor'), await credentials('partner')];
  const client = newClient(undefined, async () => next.token);
  client.signIn(first.user, 'expired');
  const late = client.getAppSettings();
  client.signIn(next.user, next.token);
  await assert.rejects(late);
});

test('a token that has run out is replaced, for requests and for the connection', async () => {
  const { user, token } = await credentials('doctor');
  let asked = 0;
  const client = newClient(undefined, async () => {
    asked += 1;
    return token;
  });
  await client.connect(user, 'expired');
  assert.equal(asked, 1);

  client.rest.token = 'expired again';
  await Promise.all([client.getAppSettings(), client.channel('messaging', 'noi-tiet').watch()]);
  assert.deepEqual([asked, client.rest.token], [2, token]);

  client.rest.token = 'expired again';
  await control('chat-drop', { email: 'doctor@zeva.test', seconds: 0 });
  await until(() => client.connection?.isHealthy === false);
  await until(() => client.connection?.isHealthy === true);
  assert.deepEqual([asked, client.connection?.isHealthy], [3, true]);
});

test('a service that doesn’t answer counts as a lost line', async () => {
  const { client } = await connect('doctor');
  client.rest.timeout = 300;
  await control('next-answer', { path: '/channels', silent: 'yes', status: '', body: '' });
  await assert.rejects(client.queryChannels({}), isNetworkFailure);
});

test('a failed sign-in tells a refusal from a lost network, and keeps the user if told to', async () => {
  const { user, token } = await credentials('doctor');
  const isRefusal = ({ response }: ChatRequestError) => response?.status === 401;
  const client = newClient();
  await assert.rejects(client.connect(user, 'nonsense'), isRefusal);
  assert.equal(client.user, undefined);
  await assert.rejects(client.setUser(user, 'nonsense'), isRefusal);

  const lost = newClient(() => 'http://localhost:9');
  lost.rest.timeout = 100;
  lost.configure({ keepUserOnConnectFailure: true });
  await assert.rejects(lost.connect(user, token), (failure) => !isRefusal(failure as Error));
  assert.equal(lost.userID, user.id);
});
