import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { io, type Socket } from 'socket.io-client';
import type { RoomCodeEntry } from '../../src/api/records/appointments.ts';
import type {
  ClientMessages,
  Entry,
  ServerMessages,
} from '../../src/platform/videoRooms/protocol.ts';
import { everybody, type Recipient } from '../../src/platform/videoRooms/records.ts';
import { PASSWORD } from '../doctors/accounts.ts';
import { testServer, until } from '../testServer.ts';

const { send, signIn, address } = testServer();
const ROOM = 'visit-6001';
const open: Socket[] = [];
after(() => {
  for (const socket of open) socket.close();
});

const enter = async ({ name = 'Anh', ...entry }: Omit<Entry, 'name'> & Partial<Entry>) => {
  const socket: Socket<ServerMessages, ClientMessages> = io(`${address()}/rooms`, {
    forceNew: true,
  });
  open.push(socket);
  const out = new Promise<string>((resolve) => socket.on('out', resolve));
  return { socket, out, answer: await socket.emitWithAck('enter', { ...entry, name }) };
};

const isInside = ({ answer }: Awaited<ReturnType<typeof enter>>) => 'key' in answer;

/** Those of the doctor and of the patient */
const codesOf = async ({ get }: Awaited<ReturnType<typeof signIn>>) => {
  const { body } = await get(`api/go/livestream/room/${ROOM}/room_code`);
  assert.ok(!('code' in body), 'a code would hide the list from the app');
  const codes = body.data.map(({ role, code }: RoomCodeEntry) => [role, code]);
  return Object.fromEntries(codes) as Record<RoomCodeEntry['role'], string>;
};

const patientCode = async () => (await codesOf(await signIn())).patient;

test('a code opens its room in its role', async () => {
  const path = `api/go/livestream/room/${ROOM}/room_code`;
  for (const [role, pass] of Object.entries(await codesOf(await signIn()))) {
    const { answer } = await enter({ pass });
    assert.ok('key' in answer);
    assert.equal(answer.members.at(-1)?.role.name, role);
  }

  assert.equal((await (await signIn('hospital')).get(path)).status, 403);
  assert.ok(!isInside(await enter({ pass: 'abc-def-ghi' })));
});

test('a doctor consults in his own rooms, with one device and until he signs out', async () => {
  const [doctor, other] = [await signIn(), await signIn('hospital')];
  const tokenFor = async ({ post }: typeof doctor): Promise<string> =>
    (await post('api/doctor/twl-video/token')).body.data.token;
  const pass = await tokenFor(doctor);
  const first = await enter({ pass, roomName: ROOM });
  assert.ok(isInside(first));
  const code = (await codesOf(doctor)).doctor;
  const second = await enter({ pass: code });
  assert.ok('key' in second.answer);
  assert.equal(second.answer.members.filter(({ role }) => role.name === 'doctor').length, 1);
  assert.equal(await first.out, 'duplicate');
  assert.ok(isInside(await enter({ pass, roomName: ROOM })));
  assert.equal(await second.out, 'duplicate');
  assert.ok(!isInside(await enter({ pass: await tokenFor(other), roomName: ROOM })));

  await send('POST', 'sandbox/expire-session', { email: 'doctor@zeva.test' });
  assert.ok(isInside(await enter({ pass: code })), 'in the middle of a visit he comes back');
  await (await signIn()).signOut();
  for (const known of [pass, code])
    assert.ok(!isInside(await enter({ pass: known, roomName: ROOM })));
});

test('who is taken out of a circle or a case meeting is out of its room, also with his old token', async () => {
  const [owner, guest] = [await signIn(), await signIn('duc.tran')];
  const circle = (
    await owner.post('api/go/circle/doctor/create', { name: 'Ca khó', description: '', type: 1 })
  ).body.data;
  await owner.post(`api/go/circle/doctor/create/roomConference/${circle.id}`);
  const members = [{ email: 'duc.tran@zeva.test' }];
  const [member] = (await owner.post(`api/doctor/circles/${circle.id}/members`, { members })).body
    .data;
  await guest.post(`api/go/circle/doctor/acceptJoin/${circle.id}`);
  const team = (await owner.get('api/doctor/multidisciplinary-team/9001/member')).body.data;
  const expert = team.find(({ doctor_id }: { doctor_id: number }) => doctor_id === 508);

  for (const [room_id, role, takeOut] of [
    [
      `conference-${circle.id}`,
      'guest',
      () => send('DELETE', `api/go/circle/doctor/reject/${member.id}`, undefined, owner.token),
    ],
    ['mdt-noi-tiet', 'doctor', () => owner.post(`api/doctor/mdt-room-member/${expert.id}/remove`)],
  ] as const) {
    const path = 'api/go/livestream/token/generate';
    const pass: string = (await guest.post(path, { room_id, role })).body.token;
    const inside = await enter({ pass });
    assert.ok(isInside(inside), room_id);
    assert.equal((await takeOut()).status, 200);
    let reason: string | undefined;
    void inside.out.then((given) => {
      reason = given;
    });
    await until(() => !!reason);
    assert.equal(reason, 'removed');
    assert.ok(!isInside(await enter({ pass })), room_id);
  }
});

test('a new password puts out whoever came in by a former session; the doctor stays', async () => {
  const [here, thief] = [await signIn(), await signIn()];
  const passFor = async ({ post }: typeof here, room_id: string, role: string) =>
    (await post('api/go/livestream/token/generate', { room_id, role })).body.token;
  const stolen = [(await codesOf(thief)).doctor, await passFor(thief, 'mdt-noi-tiet', 'doctor')];
  const thieves = await Promise.all(stolen.map((pass) => enter({ pass })));
  const own = await enter({ pass: await passFor(here, 'conference-8601', 'guest') });
  assert.deepEqual([...thieves, own].map(isInside), [true, true, true]);

  assert.equal((await here.changePassword()).status, 200);
  assert.deepEqual(await Promise.all(thieves.map(({ out }) => out)), ['removed', 'removed']);
  for (const pass of stolen) assert.ok(!isInside(await enter({ pass })));
  assert.ok('key' in own.answer && (await own.socket.emitWithAck('resume', own.answer.key)));
  await here.changePassword(PASSWORD, 'new-secret');
});

test('a sign-out ends stays and codes of its session; the doctor stays on his other device', async () => {
  const [phone, ward] = [await signIn(), await signIn()];
  const enterBy = async ({ post }: typeof phone, room_id: string, role: string) =>
    enter({ pass: (await post('api/go/livestream/token/generate', { room_id, role })).body.token });
  const [copied, code] = [(await codesOf(ward)).doctor, (await codesOf(phone)).doctor];
  const visit = await enter({ pass: code });
  const left = await enterBy(ward, 'mdt-noi-tiet', 'doctor');
  const own = await enterBy(phone, 'conference-8601', 'guest');
  assert.deepEqual([left, own].map(isInside), [true, true]);

  await ward.signOut();
  assert.equal(await left.out, 'removed');
  assert.ok(!isInside(await enter({ pass: copied })), 'somebody takes his place before a patient');
  for (const { answer, socket } of [visit, own])
    assert.ok('key' in answer && (await socket.emitWithAck('resume', answer.key)));
  assert.ok(isInside(await enter({ pass: code })));
});

test('a patient who opens his page again and again gets in each time, and his family beside him', async () => {
  const pass = await patientCode();
  const first = await enter({ pass, name: 'Nguyễn Thị Hoa' });
  for (let count = 0; count < 9; count += 1) assert.ok(isInside(await enter({ pass })));
  const { socket, answer } = first;
  assert.ok('key' in answer && (await socket.emitWithAck('resume', answer.key)));
});

test('a raised hand among many costs each of them little, and a note reaches those who come later', async () => {
  const comeIn = async () => {
    const page = await (await fetch(`${address()}/sandbox/rooms/${ROOM}`)).text();
    return enter({ pass: page.match(/data-pass="(.+?)"/)?.[1] ?? '' });
  };
  const [speaker] = await Promise.all(Array.from({ length: 20 }, comeIn));
  // Who comes last hears of nobody else's arrival.
  const listener = await comeIn();
  assert.ok(speaker && 'key' in speaker.answer);
  const heard: string[] = [];
  listener.socket.onAny((...message) => heard.push(JSON.stringify(message)));
  const metadata = '{"isHandRaised":true}';
  assert.ok(await speaker.socket.emitWithAck('describe', speaker.answer.key, { metadata }));
  await until(() => heard.length > 0);
  assert.deepEqual(
    heard.map((message) => JSON.parse(message)[1].metadata),
    [metadata],
  );
  assert.ok(heard.join('').length < 1000);

  const { socket, answer } = speaker;
  assert.equal(await socket.emitWithAck('note', answer.key, 'pinnedMessage', 'x'), false);
  const value = 'Phiên sau bắt đầu lúc 9:00';
  await send('POST', 'sandbox/room-note', { room: ROOM, name: 'pinnedMessage', value });
  const late = await comeIn();
  assert.ok('key' in late.answer);
  assert.equal(late.answer.notes.pinnedMessage, value);
});

test('a text that is said again because its answer got lost reaches nobody twice', async () => {
  const pass = await patientCode();
  const [writer, reader] = await Promise.all([enter({ pass }), enter({ pass })]);
  assert.ok('key' in writer.answer);
  const { key } = writer.answer;
  const read: string[] = [];
  reader.socket.on('message', ({ message }) => read.push(message));
  const say = (text: string, id: string | null) =>
    writer.socket.emitWithAck('say', key, text, { type: 'broadcast' }, id);
  assert.deepEqual([await say('Một', 'a'), await say('Một', 'a')], ['a', 'a']);
  await say('Hai', null);
  await until(() => read.includes('Hai'));
  assert.deepEqual(read, ['Một', 'Hai']);
});

test('what is said while somebody’s line is lost reaches him as soon as it is back', async () => {
  const pass = await patientCode();
  const writer = await enter({ pass });
  assert.ok('key' in writer.answer);
  const { key } = writer.answer;
  const say = (text: string) => writer.socket.emitWithAck('say', key, text, everybody, null);
  await say('Một');
  const { socket, answer } = await enter({ pass });
  assert.ok('key' in answer);
  const read: string[] = [];
  socket.on('message', ({ message }) => read.push(message));
  socket.io.engine.close();
  await say('Hai');
  assert.ok(await socket.emitWithAck('resume', answer.key));
  assert.deepEqual(read, ['Hai']);
});

test('a text for one person or a role reaches nobody else, and none who has left', async () => {
  const codes = await codesOf(await signIn());
  const enterAs = async (role: 'doctor' | 'patient') => {
    const { socket, answer } = await enter({ pass: codes[role] });
    assert.ok('key' in answer);
    const read: string[] = [];
    socket.on('message', ({ message }) => read.push(message));
    return { socket, read, ...answer };
  };
  const doctor = await enterAs('doctor');
  const [patient, relative] = [await enterAs('patient'), await enterAs('patient')];
  const say = (text: string, recipient: Recipient) =>
    doctor.socket.emitWithAck('say', doctor.key, text, recipient, text);
  const alone: Recipient = { type: 'peer', peerID: patient.peerID, name: 'Anh' };
  await say('Một', alone);
  await say('Hai', { type: 'roles', roles: ['doctor'] });
  await say('Ba', { type: 'roles', roles: ['patient'] });
  await say('Bốn', everybody);
  await until(() => [patient, relative].every(({ read }) => read.includes('Bốn')));
  assert.deepEqual(patient.read, ['Một', 'Ba', 'Bốn']);
  assert.deepEqual(relative.read, ['Ba', 'Bốn']);

  const gone: string[] = [];
  doctor.socket.on('gone', (peerID) => gone.push(peerID));
  patient.socket.close();
  await until(() => gone.includes(patient.peerID));
  assert.equal(await say('Năm', alone), null);
  assert.equal(await say('Một', alone), 'Một', 'it had arrived');
});

test('the room of a visit is its patient’s, whatever else a request says', async () => {
  const { post, get } = await signIn();
  const visit = { appt_id: 6007, doctor_id: 501, clinic_id: 301, status: 1 };
  const { body } = await post('api/doctor/room-calls', { ...visit, person_id: 20005 });
  const { person } = (await get('api/v2/doctor/appointments/6007')).body.data;
  assert.equal(body.data.person_id, person.id);
});

test('the page of a stand-in finds every module of the app that it needs', async () => {
  const root = `${address()}/sandbox/rooms/${ROOM}`;
  const page = await (await fetch(root)).text();
  const { imports } = JSON.parse(page.match(/importmap">(.+?)<\/script>/)?.[1] ?? '');
  const found = new Set<string>();
  const follow = async (url: string) => {
    if (found.has(url)) return;
    found.add(url);
    const reply = await fetch(url);
    assert.equal(reply.status, 200, url);
    for (const [, name = ''] of (await reply.text()).matchAll(/^(?:import|\}) .*from '(.+)'/gm))
      await follow(new URL(imports[name] ?? name, url).href);
  };
  await follow(new URL(page.match(/src="(.+?)"/)?.[1] ?? '', root).href);
  assert.ok(found.size > 10);
});
