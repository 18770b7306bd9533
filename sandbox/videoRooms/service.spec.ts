import assert from 'node:assert/strict';
import { Agent } from 'node:http';
import { after, test } from 'node:test';
import { io, type Socket } from 'socket.io-client';
import type {
  ClientMessages,
  Entry,
  ServerMessages,
} from '../../src/platform/videoRooms/protocol.ts';
import { everybody, type Recipient } from '../../src/platform/videoRooms/records.ts';
import { accountByEmail, PASSWORD } from '../doctors/accounts.ts';
import { testServer, until } from '../testServer.ts';

const { send, signIn, address } = testServer();
const ROOM = 'visit-6001';
const open: Socket[] = [];
after(() => {
  for (const socket of open) socket.close();
});

const connect = (localAddress = '127.0.0.1') => {
  const socket: Socket<ServerMessages, ClientMessages> = io(`${address()}/rooms`, {
    forceNew: true,
    agent: new Agent({ localAddress }) as never,
  });
  open.push(socket);
  return socket;
};

const enter = async (
  { name = 'Anh', ...entry }: Omit<Entry, 'name'> & Partial<Entry>,
  from?: string,
) => {
  const socket = connect(from);
  const out = new Promise<string>((resolve) => socket.on('out', resolve));
  return { socket, out, answer: await socket.emitWithAck('enter', { ...entry, name }) };
};

const isInside = ({ answer }: Awaited<ReturnType<typeof enter>>) => 'key' in answer;

const consultationToken = async (user?: string) => {
  const reply = await (await signIn(user)).post('api/doctor/twl-video/token');
  return String(reply.body.data.token);
};

/** As it was sent to the patient */
const patientCode = async (room = ROOM): Promise<string> =>
  (await send('GET', `sandbox/rooms/${room}/code`)).body.code;

test('a code opens its room in its role, and its doctor learns only his own', async () => {
  const path = `api/go/livestream/room/${ROOM}/room_code`;
  const { body } = await (await signIn()).get(path);
  assert.ok(!('code' in body), 'a code would hide the list from the app');
  assert.deepEqual(
    body.data.map(({ role }: { role: string }) => role),
    ['doctor'],
  );
  const { answer } = await enter({ pass: await patientCode() });
  assert.ok('key' in answer);
  assert.equal(answer.members.at(-1)?.role.name, 'patient');

  assert.equal((await (await signIn('hospital')).get(path)).status, 403);
  assert.ok(!isInside(await enter({ pass: 'abc-def-ghi' })));
});

test('a doctor consults in his own rooms, with one device and while he is signed in', async () => {
  const pass = await consultationToken();
  const codes = await (await signIn()).get(`api/go/livestream/room/${ROOM}/room_code`);
  const first = await enter({ pass, roomName: ROOM });
  assert.ok(isInside(first));
  const metadata = '{"avatar":"doctors/somebody-else.png","isHandRaised":true}';
  const second = await enter({ pass: codes.body.data[0].code, metadata });
  assert.ok('key' in second.answer);
  const avatar = accountByEmail('doctor@zeva.test')?.avatar;
  const inside = second.answer.members.filter(({ role }) => role.name === 'doctor');
  assert.deepEqual(
    inside.map(({ name, metadata: told = '' }) => [name, JSON.parse(told)]),
    [['Nguyễn Minh Anh (Anh)', { avatar, isHandRaised: true }]],
  );
  assert.equal(await first.out, 'duplicate');
  assert.ok(isInside(await enter({ pass: await consultationToken(), roomName: ROOM })));
  assert.equal(await second.out, 'duplicate');

  assert.ok(!isInside(await enter({ pass: await consultationToken('hospital'), roomName: ROOM })));
  await send('POST', 'sandbox/expire-session', { email: 'doctor@zeva.test' });
  assert.ok(!isInside(await enter({ pass, roomName: ROOM })));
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

/** A circle's hall with its host, and the passes of his guests */
const openHall = async (...users: string[]) => {
  const owner = await signIn();
  const make = 'api/go/circle/doctor/create';
  const { id } = (await owner.post(make, { name: 'Giao ban', description: '', type: 1 })).body.data;
  await owner.post(`${make}/roomConference/${id}`);
  const members = users.map((user) => ({ email: `${user}@zeva.test` }));
  await owner.post(`api/doctor/circles/${id}/members`, { members });
  const seat = await owner.post('api/go/circle/doctor/role/conference', { circle_id: id });
  const taken = { circle_member_id: seat.body.id, role: '{"conference":"presenter"}' };
  await send('PUT', 'api/go/circle/doctor/assign', taken, owner.token);
  const passFor = async ({ post }: typeof owner, role: string): Promise<string> =>
    (await post('api/go/livestream/token/generate', { room_id: `conference-${id}`, role })).body
      .token;
  const passes = users.map(async (user) => {
    const guest = await signIn(user);
    await guest.post(`api/go/circle/doctor/acceptJoin/${id}`);
    return passFor(guest, 'guest');
  });
  return [await passFor(owner, 'presenter'), ...(await Promise.all(passes))];
};

const present = async (pass: string) => {
  const { socket, answer } = await enter({ pass });
  assert.ok('key' in answer);
  const { key, peerID } = answer;
  const putOut = (other: { peerID: string }) => socket.emitWithAck('removePeer', key, other.peerID);
  const giveRole = (other: { peerID: string }, role: string) =>
    socket.emitWithAck('changeRole', key, other.peerID, role, true);
  return { socket, key, peerID, putOut, giveRole };
};

test('whoever was made host for a minute can neither keep the hall nor bar others from it', async () => {
  const [hosts = '', helpers = '', pass = ''] = await openHall('duc.tran', 'lan.pham');
  const [host, helper] = [await present(hosts), await present(helpers)];
  assert.equal(await host.giveRole(helper, 'presenter'), true);
  assert.deepEqual(
    [await helper.putOut(host), await helper.giveRole(host, 'guest')],
    [false, false],
  );
  await helper.socket.emitWithAck('changeRoles', helper.key, ['presenter'], 'guest');
  assert.equal(await host.giveRole(helper, 'guest'), true, 'the host still is one');
  assert.ok(isInside(await enter({ pass })));
});

test('a new password puts out whoever came in by a former session; the doctor stays', async () => {
  const [here, thief] = [await signIn(), await signIn()];
  const passFor = async ({ post }: typeof here, room_id: string, role: string) =>
    (await post('api/go/livestream/token/generate', { room_id, role })).body.token;
  const codes = await thief.get(`api/go/livestream/room/${ROOM}/room_code`);
  const stolen = [codes.body.data[0].code, await passFor(thief, 'mdt-noi-tiet', 'doctor')];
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
  const codeFor = async ({ get }: typeof phone) =>
    (await get(`api/go/livestream/room/${ROOM}/room_code`)).body.data[0].code;
  const [copied, code] = [await codeFor(ward), await codeFor(phone)];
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

test('whoever has copied a session has no codes for its visits once it has run out', async () => {
  const codeFor = async (room: string) =>
    (await (await signIn()).get(`api/go/livestream/room/${room}/room_code`)).body.data[0].code;
  const [present, later] = [await codeFor(ROOM), await codeFor('visit-6004')];
  const visit = await enter({ pass: present });
  await send('POST', 'sandbox/expire-session', { email: 'doctor@zeva.test' });
  assert.ok(!isInside(await enter({ pass: later })));
  const { socket, answer } = visit;
  assert.ok('key' in answer && (await socket.emitWithAck('resume', answer.key)), 'he goes on');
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

test('what only a script sends ends the room for nobody', async () => {
  const pass = await patientCode();
  const { socket, answer } = await enter({ pass });
  assert.ok('key' in answer);
  const heard: unknown[] = [];
  socket.on('member', ({ name, metadata }) => heard.push(name, metadata));
  const recipients: Recipient[] = [];
  socket.on('message', ({ message, recipient }) => {
    heard.push(message);
    recipients.push(recipient);
  });

  const thing = {} as never;
  const script = await enter({ pass, name: thing });
  assert.ok('key' in script.answer);
  const { key } = script.answer;
  await script.socket.emitWithAck('describe', key, { name: thing, metadata: thing });
  const say = (recipient: Recipient) =>
    script.socket.emitWithAck('say', key, thing, recipient, null);
  assert.equal(await say({ type: 'roles' } as never), null);
  await say(everybody);
  await script.socket.emitWithAck('say', key, 'x'.repeat(9000), everybody, null);
  await until(() => heard.length === 6);
  const odd = { type: 'roles', roles: [5, 'x'.repeat(9000), 'patient'], name: thing } as never;
  await script.socket.emitWithAck('say', key, 'Chào', odd, null);
  await until(() => recipients.length === 3);
  assert.deepEqual(recipients.at(-1), { type: 'roles', roles: ['patient'] });
  heard.pop();
  const [endless, ...others] = heard.reverse();
  assert.deepEqual(others, ['', '', 'Nguyễn Thị Hoa', '', 'Nguyễn Thị Hoa']);
  assert.equal(endless, 'x'.repeat(5000));
  heard.length = 0;
  await script.socket.emitWithAck('describe', key, { name: 'x'.repeat(9000) });
  assert.ok(await socket.emitWithAck('resume', answer.key));
});

test('a text for one person or a role reaches nobody else, and none who has left', async () => {
  const path = `api/go/livestream/room/${ROOM}/room_code`;
  const [own] = (await (await signIn()).get(path)).body.data;
  const codes = { doctor: own.code, patient: await patientCode() };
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

test('a patient’s code lets his family in, but no crowd that puts him out, and nobody under a doctor’s name', async () => {
  const pass = await patientCode('visit-6004');
  const first = await enter({ pass, name: 'Trần Anh Đức' });
  const second = await enter({ pass, name: 'Võ Thành Nam' });
  for (let count = 0; count < 6; count += 1) await enter({ pass, name: 'Võ Thành Nam' });
  const last = await enter({ pass, name: 'Con gái' });
  assert.equal(await second.out, 'duplicate');
  assert.ok('key' in last.answer);
  const names = last.answer.members.map(({ name }) => name);
  assert.deepEqual(names, [
    'Võ Thành Nam (Trần Anh Đức)',
    'Võ Thành Nam',
    'Võ Thành Nam',
    'Võ Thành Nam (Con gái)',
  ]);
  const { key } = first.answer as { key: string };
  assert.ok(await first.socket.emitWithAck('resume', key), 'who came first is put out by nobody');
});

test('no doctor lets people into his visit under a colleague’s name', async () => {
  const { post, get } = await signIn();
  const stolen = { name: 'Trần Anh Đức', person_id: 20005, receiver_phone: '0900000000' };
  const visit = { appt_id: 6007, doctor_id: 501, clinic_id: 301, status: 1 };
  const { body } = await post('api/doctor/room-calls', { ...visit, ...stolen });
  const { person } = (await get('api/v2/doctor/appointments/6007')).body.data;
  assert.equal(body.data.person_id, person.id);
  const pass = await patientCode(body.data.room100ms_id);
  const { answer } = await enter({ pass, name: '' });
  assert.ok('key' in answer);
  assert.equal(answer.members[0]?.name, person.name);
});

test('a stranger who has come first by a patient’s code puts the patient out neither then nor later', async () => {
  const pass = await patientCode('visit-6006');
  const intrude = async () => {
    for (let count = 0; count < 6; count += 1) await enter({ pass }, '127.0.0.2');
  };
  await intrude();
  const patient = await enter({ pass }, '127.0.0.3');
  assert.ok('key' in patient.answer);
  await intrude();
  assert.ok(await patient.socket.emitWithAck('resume', patient.answer.key));
  const relative = await enter({ pass }, '127.0.0.3');
  await intrude();
  assert.ok(await patient.socket.emitWithAck('resume', patient.answer.key));
  assert.ok('key' in relative.answer);
  assert.ok(await relative.socket.emitWithAck('resume', relative.answer.key));
});

test('a doctor watches a stream on a few devices, not on thousands that all others would hear of', async () => {
  const room_id = 'circle-live-8502';
  const body = { room_id, role: 'hls-viewer' };
  const { post } = await signIn('duc.tran');
  const places = [];
  for (let count = 0; count < 5; count += 1) {
    const pass = (await post('api/go/livestream/token/generate', body)).body.token;
    places.push(await enter({ pass }));
  }
  assert.ok(places.every(isInside));
  assert.equal(await places[1]?.out, 'duplicate');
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
