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
const passFor = async (role: string) => {
  const page = await (await fetch(`${address()}/sandbox/rooms/${ROOM}?role=${role}`)).text();
  return page.match(/[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/)?.[0] ?? '';
};

const enter = async (name: string, role: string) => {
  const socket: Socket<ServerMessages, ClientMessages> = io(`${address()}/rooms`, {
    forceNew: true,
  });
  open.push(socket);
  const known = new Map<string, Member>();
  const asked: boolean[] = [];
  const out: string[] = [];
  const streams: string[] = [];
  const recordings: (string | null | undefined)[] = [];
  const pinned: (string | null | undefined)[] = [];
  socket.on('member', (member) => known.set(member.name, member));
  socket.on('trackRequest', (_id, _host, _track, mute) => asked.push(mute));
  socket.on('notes', ({ streamUrl, recordedSince, pinnedMessage }) => {
    streams.push(streamUrl ?? '');
    recordings.push(recordedSince);
    pinned.push(pinnedMessage);
  });
  socket.on('out', (reason) => out.push(reason));
  const answer = await socket.emitWithAck('enter', { pass: await passFor(role), name });
  assert.ok('key' in answer);
  // Newer than the answer is what came meanwhile.
  for (const member of answer.members) if (!known.has(member.name)) known.set(member.name, member);
  const { key, peerID } = answer;
  return { socket, key, peerID, known, asked, out, streams, recordings, pinned };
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
  'pins a text': [
    ({ socket, key }) => socket.emitWithAck('note', key, 'pinnedMessage', 'Giải lao'),
    ({ guest }) => guest.pinned.at(-1) === 'Giải lao',
  ],
  'ends the room': [
    ({ socket, key }) => socket.emitWithAck('endRoom', key),
    ({ speaker, guest }) => speaker.out[0] === 'ended' && guest.out[0] === 'ended',
  ],
};

test('a guest shows nothing, and a speaker only until he is a guest again', async () => {
  const people = await hall();
  const { host, speaker, guest } = people;
  const track = { type: 'audio', source: 'regular', isMuted: false, trackId: 'own' } as const;
  guest.socket.emit('publish', guest.key, [track]);
  const offer = (role: string) =>
    host.socket.emitWithAck('changeRole', host.key, guest.peerID, role, false);
  const accept = () => guest.socket.emitWithAck('acceptRole', guest.key);
  const shown = () => speaker.known.get('Guest')?.tracks;
  assert.equal(await accept(), false, 'nobody has offered him a role');
  const late = await enter('Late', 'guest');
  assert.deepEqual(late.known.get('Guest')?.tracks, []);

  await offer('panelist');
  assert.equal(await accept(), true);
  guest.socket.emit('publish', guest.key, [track]);
  await until(() => shown()?.length === 1);
  assert.deepEqual(shown(), [track]);
  await offer('guest');
  assert.equal(await accept(), true);
  await until(() => shown()?.length === 0);
  assert.deepEqual(shown(), []);
  for (const { socket } of [host, speaker, guest, late]) socket.close();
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
