import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { io as connect } from 'socket.io-client';
import { accountOf, type Doctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { endSessions, startSession } from '../sessions.ts';
import { startService, until } from '../testServer.ts';
import { addRooms, announce, broadcastService } from './service.ts';

const { BroadcastClient } = await import('../../src/platform/sockets/BroadcastClient.ts');

const { address, io } = await startService(broadcastService);
const chairman = accountOf(doctors.anh);
const member = accountOf(doctors.ha);
addRooms((room, { id }) => {
  if (room !== 'hoi-chan') return undefined;
  return [chairman.id, member.id].includes(id) ? { role: 1 } : undefined;
});

const ROOM = 'twl_room.hoi-chan';
const onChannel = (channel: string) => io.of('/broadcast').adapter.rooms.get(channel)?.size ?? 0;

/** Ends each test's lines, also of one that fails: they would count in the next, and never end. */
const lines: { unbind(): void }[] = [];
afterEach(() => {
  for (const line of lines.splice(0)) line.unbind();
});

const openClient = (doctor: Doctor) =>
  new BroadcastClient(address, startSession(accountOf(doctor).id).token);

const enter = (doctor: Doctor) => {
  const channel = openClient(doctor).private(ROOM);
  lines.push(channel);
  const heard: object[] = [];
  channel.listenForWhisper('changeSlideShow', (whisper) => heard.push(whisper));
  return { channel, heard };
};

test('whispers reach the other members in order, signed by the server', async () => {
  const [anh, binh, stranger] = [doctors.anh, doctors.ha, doctors.huy].map(enter);
  assert.ok(anh && binh && stranger);
  await until(() => onChannel(ROOM) === 2 && io.of('/broadcast').sockets.size === 3);
  stranger.channel.whisper('changeSlideShow', { showing_id: null });
  for (const showing_id of [5, 'end'])
    anh.channel.whisper('changeSlideShow', { showing_id, id: 1, name: 'Somebody else' });
  await until(() => binh.heard.length === 2);
  const sender = { id: chairman.id, name: chairman.name, doctor_id: chairman.doctorId, role: 1 };
  assert.deepEqual(binh.heard, [
    { showing_id: 5, ...sender },
    { showing_id: 'end', ...sender },
  ]);
  assert.deepEqual([...anh.heard, ...stranger.heard], []);

  endSessions(member.id);
  await until(() => onChannel(ROOM) === 1);
  assert.equal(onChannel(ROOM), 1, 'a session that has ended hears no more');
});

test('a client keeps its channels over a loss and gives up the ones it leaves', async () => {
  const client = openClient(doctors.anh);
  const heard: string[] = [];
  const join = (org: number) => {
    const channel = client.channel(`internal_market.org${org}`);
    lines.push(channel);
    channel.listen('EcomOPEvents', ({ order }) => heard.push(`${org} ${order}`));
    return channel;
  };
  const pay = async (order: string, expected: number) => {
    await until(
      () => onChannel('internal_market.org1') + onChannel('internal_market.org2') === expected,
    );
    const before = heard.length;
    for (const org of [1, 2]) announce(`internal_market.org${org}`, 'EcomOPEvents', { order });
    await until(() => heard.length === before + expected);
  };
  const [first, second] = [join(1), join(2)];
  await pay('a', 2);
  first.unbind();
  await pay('b', 1);
  const again = join(1);
  await pay('c', 2);
  io.engine.close();
  await until(() => onChannel('internal_market.org1') === 0);
  await pay('d', 2);
  second.unbind();
  again.unbind();
  await pay('e', 0);
  assert.deepEqual(heard, ['1 a', '2 a', '2 b', '1 c', '2 c', '1 d', '2 d']);
});

test('a renewed line is a new connection, also while a video room has one to the same server', async () => {
  io.of('/rooms');
  // By another name than before, or nothing would be shared.
  const host = address.replace('localhost', '127.0.0.1');
  const room = connect(`${host}/rooms`);
  const { token } = startSession(chairman.id);
  const channel = new BroadcastClient(host, token).private(ROOM);
  lines.push(channel, { unbind: () => room.disconnect() });
  await until(() => room.connected && onChannel(ROOM) === 1);
  const line = () => [...io.of('/broadcast').sockets.values()][0]?.conn;
  const former = line();
  channel.renewLine();
  await until(() => onChannel(ROOM) === 1 && line() !== former);
  assert.ok(former && line());
  assert.notEqual(line(), former);
});
