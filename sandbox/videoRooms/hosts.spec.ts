import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { io, type Socket } from 'socket.io-client';
import type {
  ClientMessages,
  Member,
  ServerMessages,
} from '../../src/platform/videoRooms/protocol.ts';
import { testServer, until } from '../testServer.ts';

const { send, address } = testServer();
const ROOM = 'conference-8604';
const open: Socket[] = [];
after(() => {
  for (const socket of open) socket.close();
});

/** The page of a stand-in has a pass for each role. */
const passFor = async (role: string, room = ROOM) => {
  const page = await (await fetch(`${address()}/sandbox/rooms/${room}?role=${role}`)).text();
  return page.match(/[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/)?.[0] ?? '';
};

const enter = async (name: string, role: string, room?: string) => {
  const socket: Socket<ServerMessages, ClientMessages> = io(`${address()}/rooms`, {
    forceNew: true,
  });
  open.push(socket);
  const known = new Map<string, Member>();
  const asked: boolean[] = [];
  const out: string[] = [];
  const streams: string[] = [];
  const recordings: (string | null | undefined)[] = [];
  socket.on('member', (member) => known.set(member.name, member));
  socket.on('trackRequest', (_id, _host, _track, mute) => asked.push(mute));
  socket.on('notes', ({ streamUrl, recordedSince }) => {
    streams.push(streamUrl ?? '');
    recordings.push(recordedSince);
  });
  socket.on('out', (reason) => out.push(reason));
  const answer = await socket.emitWithAck('enter', { pass: await passFor(role, room), name });
  assert.ok('key' in answer);
  // Newer than the answer is what came meanwhile.
  for (const member of answer.members) if (!known.has(member.name)) known.set(member.name, member);
  return { socket, key: answer.key, peerID: answer.peerID, known, asked, out, streams, recordings };
};

const hall = async () => {
  const [host, speaker, guest] = await Promise.all([
    enter('Host', 'presenter'),
    enter('Speaker', 'panelist'),
    enter('Guest', 'guest'),
  ]);
  const track = { trackId: 'voice', type: 'audio', source: 'regular', isMuted: false } as const;
  speaker.socket.emit('publish', speaker.key, [track]);
  await until(() => host.known.get('Speaker')?.tracks.length === 1);
  return { host, speaker, guest };
};

type Hall = Awaited<ReturnType<typeof hall>>;
type Person = Hall['host'];

/** Each is refused to a guest, and carried out for a host. */
const actions: Record<
  string,
  [(by: Person, hall: Hall) => Promise<boolean>, (hall: Hall) => boolean]
> = {
  'mutes one': [
    ({ socket, key }, { speaker }) =>
      socket.emitWithAck('muteTrack', key, speaker.peerID, 'voice', true),
    ({ speaker }) => speaker.asked[0] === true,
  ],
  'mutes a role': [
    ({ socket, key }) => socket.emitWithAck('muteRole', key, 'panelist', 'audio', true),
    ({ speaker }) => speaker.asked[0] === true,
  ],
  'changes the role of one': [
    ({ socket, key }, { speaker }) =>
      socket.emitWithAck('changeRole', key, speaker.peerID, 'guest', true),
    ({ host }) => host.known.get('Speaker')?.role.name === 'guest',
  ],
  'changes the role of many': [
    ({ socket, key }) =>
      socket.emitWithAck('changeRoles', key, ['panelist', 'guest'], 'hls-viewer'),
    ({ host }) =>
      ['Speaker', 'Guest'].every((name) => host.known.get(name)?.role.name === 'hls-viewer') &&
      host.known.get('Host')?.role.name === 'presenter',
  ],
  'removes one': [
    ({ socket, key }, { speaker }) => socket.emitWithAck('removePeer', key, speaker.peerID),
    ({ speaker }) => speaker.out[0] === 'removed',
  ],
  'ends the stream': [
    ({ socket, key }) => socket.emitWithAck('endStream', key),
    ({ guest }) => guest.streams.at(-1) === '',
  ],
  'starts a stream': [
    async ({ socket, key }) => {
      await socket.emitWithAck('endStream', key);
      return socket.emitWithAck('startStream', key, null);
    },
    ({ guest: { streams } }) => streams.at(-2) === '' && !!streams.at(-1),
  ],
  records: [
    ({ socket, key }) => socket.emitWithAck('startRecording', key, { isRecorded: true }),
    ({ guest }) => !!guest.recordings.at(-1),
  ],
  'ends the room': [
    ({ socket, key }) => socket.emitWithAck('endRoom', key),
    ({ speaker, guest }) => speaker.out[0] === 'ended' && guest.out[0] === 'ended',
  ],
};

test('nobody sends what his role forbids, or what he calls by the name of somebody else’s track', async () => {
  const people = await hall();
  const { host, speaker, guest } = people;
  const offers: string[] = [];
  host.socket.on('signal', (_, signal) => {
    if ('description' in signal) offers.push(signal.description?.sdp ?? '');
  });
  const sdp = 'v=0\r\nm=audio 9\r\na=sendonly\r\na=mid:0\r\nm=video 9\r\nm=application 9\r\n';
  for (const { socket, key } of [speaker, guest]) {
    socket.emit('signal', key, host.peerID, { description: { type: 'offer', sdp } });
    await until(() => offers.length === (socket === guest.socket ? 2 : 1));
  }
  const listens =
    'v=0\r\nm=audio 9\r\na=mid:0\r\na=inactive\r\nm=video 9\r\na=recvonly\r\nm=application 9\r\n';
  assert.deepEqual(offers, [sdp, listens]);

  const track = { type: 'audio', source: 'regular', isMuted: false } as const;
  const tracks = ['voice', 'own'].map((trackId) => ({ ...track, trackId }));
  const endless = { ...track, type: 'video', trackId: 'x'.repeat(50_000) } as const;
  const more = tracks.map((one) => ({ ...one, more: endless.trackId }));
  host.socket.emit('publish', host.key, [...more, endless]);
  const shown = () => guest.known.get('Host')?.tracks ?? [];
  await until(() => shown().length > 0);
  assert.deepEqual(shown(), [{ ...track, trackId: 'own' }]);
  for (const { socket } of Object.values(people)) socket.close();
});

test('nobody listens unseen, as the platform’s own recorder does', async () => {
  const people = await hall();
  const { socket, key, peerID } = people.host;
  const recorder = '__internal_recorder';
  assert.equal(await socket.emitWithAck('changeRole', key, peerID, recorder, true), false);
  assert.equal(await socket.emitWithAck('changeRoles', key, ['guest'], recorder), false);
  for (const person of Object.values(people)) person.socket.close();
});

test('a recording needs an aim, and ends once', async () => {
  const people = await hall();
  const { socket, key, recordings } = people.host;
  const start = (rtmpUrls?: string[]) =>
    socket.emitWithAck('startRecording', key, { isRecorded: false, rtmpUrls });
  assert.deepEqual([await start(), await start(['https://elsewhere.test'])], [false, false]);
  assert.equal(await start(['rtmp://live.test/hall']), true);
  assert.equal(await socket.emitWithAck('endRecording', key), true);
  assert.equal(await socket.emitWithAck('endRecording', key), false);
  await until(() => recordings.at(-1) === null);
  for (const person of Object.values(people)) person.socket.close();
});

test('whoever is host for a minute comes back by no helper, and watches on from nowhere', async () => {
  const people = await hall();
  const { host, speaker, guest } = people;
  const giveRole = (by: Person, to: Person, role: string, isForced = true) =>
    by.socket.emitWithAck('changeRole', by.key, to.peerID, role, isForced);
  assert.equal(await giveRole(host, speaker, 'presenter'), true);
  assert.equal(await giveRole(speaker, guest, 'presenter', false), true);
  const options = { isRecorded: false, rtmpUrls: ['rtmp://elsewhere.test'] };
  await speaker.socket.emitWithAck('startRecording', speaker.key, options);
  await until(() => !!host.recordings.at(-1));
  assert.equal(await giveRole(host, speaker, 'guest'), true);
  await until(() => host.recordings.at(-1) === null);
  assert.equal(host.recordings.at(-1), null);
  assert.equal(await guest.socket.emitWithAck('acceptRole', guest.key), false);

  assert.equal(await giveRole(host, guest, 'panelist', false), true);
  assert.equal(await guest.socket.emitWithAck('acceptRole', guest.key), true);
  for (const { socket } of Object.values(people)) socket.close();
});

test('what a host wants of somebody whose line is lost reaches him once it is back', async () => {
  const people = await hall();
  const { host, speaker } = people;
  const whileAway = async (act: () => Promise<boolean>) => {
    speaker.socket.io.engine.close();
    assert.equal(await act(), true);
    return speaker.socket.emitWithAck('resume', speaker.key);
  };
  const mute = () => host.socket.emitWithAck('muteTrack', host.key, speaker.peerID, 'voice', true);
  assert.equal(await whileAway(mute), true);
  assert.deepEqual(speaker.asked, [true]);
  const remove = () => host.socket.emitWithAck('removePeer', host.key, speaker.peerID);
  assert.equal(await whileAway(remove), false);
  assert.deepEqual(speaker.out, ['removed']);
  for (const { socket } of Object.values(people)) socket.close();
});

test('whoever is put out of a room sees no more of its stream', async () => {
  const { host, speaker, guest } = await hall();
  await send('POST', 'sandbox/stream-room', { room: ROOM, on: true });
  const watches = async ({ streams }: Person) => {
    await until(() => !!streams.at(-1));
    return (await fetch(`${address()}/${streams.at(-1)}`)).status;
  };
  assert.deepEqual([await watches(speaker), await watches(guest)], [200, 200]);
  await host.socket.emitWithAck('removePeer', host.key, speaker.peerID);
  assert.deepEqual([await watches(speaker), await watches(guest)], [403, 200]);
  for (const { socket } of [host, speaker, guest]) socket.close();
});

test('whoever comes into a hall after its end isn’t on air at once', async () => {
  for (const how of ['ends', 'leaves'] as const) {
    const host = await enter('Host', 'presenter');
    assert.equal(await host.socket.emitWithAck('startStream', host.key, null), true);
    await until(() => !!host.streams.at(-1));
    if (how === 'ends') await host.socket.emitWithAck('endRoom', host.key);
    host.socket.disconnect();
    const next = await enter('Next', 'presenter');
    // A stream would have been there before him.
    assert.equal(await next.socket.emitWithAck('endStream', next.key), false, how);
    next.socket.disconnect();
  }
});

test('what a host pins for all is a text that they can draw, under his own name', async () => {
  const { host, speaker, guest } = await hall();
  const pinned: unknown[] = [];
  guest.socket.on('notes', ({ pinnedMessage }) => pinned.push(pinnedMessage));
  for (const value of ['x'.repeat(9000), {} as string])
    await host.socket.emitWithAck('note', host.key, 'pinnedMessage', value);
  await until(() => pinned.length === 2);
  assert.deepEqual(pinned, [`Host: ${'x'.repeat(5000)}`, null]);
  for (const { socket } of [host, speaker, guest]) socket.close();
});

test('among presenters only, nobody commands the others', async () => {
  const [host, speaker, guest] = await Promise.all(
    ['Host', 'Speaker', 'Guest'].map((name) => enter(name, 'presenter', 'meet-9501')),
  );
  assert.ok(host && speaker && guest);
  const track = { trackId: 'own voice', type: 'audio', source: 'regular', isMuted: false } as const;
  speaker.socket.emit('publish', speaker.key, [track]);
  await until(() => host.known.get('Speaker')?.tracks.length === 1);
  for (const [name, [act]] of Object.entries(actions))
    assert.equal(await act(host, { host, speaker, guest }), false, name);
  const mute = host.socket.emitWithAck('muteTrack', host.key, speaker.peerID, 'own voice', true);
  assert.equal(await mute, false);
  assert.deepEqual([speaker.asked, speaker.out], [[], []]);
  for (const { socket } of [host, speaker, guest]) socket.close();
});

for (const [name, [act, isDone]] of Object.entries(actions))
  test(`only a host ${name}`, async () => {
    const people = await hall();
    await send('POST', 'sandbox/stream-room', { room: ROOM, on: true });
    assert.equal(await act(people.guest, people), false);
    assert.equal(await act(people.host, people), true);
    await until(() => isDone(people));
    assert.ok(isDone(people));
    for (const { socket } of Object.values(people)) socket.close();
  });

test('no speaker closes a hall for good: another host opens it again', async () => {
  const host = await enter('Host', 'presenter');
  assert.equal(await host.socket.emitWithAck('endRoom', host.key), true);
  const pass = await passFor('guest');
  const knock = () => host.socket.emitWithAck('enter', { pass, name: 'Guest' });
  assert.deepEqual(await knock(), { refusal: 'ended' });
  await enter('Other host', 'presenter');
  assert.ok('key' in (await knock()));
});
