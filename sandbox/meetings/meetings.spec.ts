/*
 * Tests the meetings from outside, through the requests and sockets that the app itself uses,
 * against a test server filled with the samples. Most cases sign in several doctors and compare
 * what owner, member, asker and stranger may do. The ids, names and titles in the assertions come
 * from the sample modules, so changing a sample can break a test here. Sockets need waiting: an
 * acknowledgement or an open line must come before the next step.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { io as connect } from 'socket.io-client';
import type { MdtCase, MdtMember } from '../../src/api/records/mdtRooms.ts';
import { wallTime } from '../hospitalClock.ts';
import { testServer, until } from '../testServer.ts';

/**
 * The app's own client, so the slide test runs through the code that a phone would use.
 */
const { BroadcastClient } = await import('../../src/platform/sockets/BroadcastClient.ts');

// The cases of today would elsewhere be those of another day.
process.env.TZ = 'Asia/Ho_Chi_Minh';
const { signIn, send, address } = testServer();
const DAILY = 9001;
const HANDOVER = 9501;

test('a doctor finds his coming meetings, first those of today', async () => {
  const doctor = await signIn();
  const { body } = await doctor.get('api/go/core/meet/upcomingmeet/501?limit=10');
  assert.equal(body.data.length, 10);
  assert.equal(body.meta.last_page, 2);
  const home = await doctor.get('api/go/core/doctor/statistic/501');
  // The home page shows the first three of the same list, in the same order.
  assert.deepEqual(home.body.data.incomming_meet, body.data.slice(0, 3));
});

test('only the owner of a room decides who takes part', async () => {
  const [owner, member, stranger] = [await signIn(), await signIn('hospital'), await signIn('new')];
  const path = `api/doctor/multidisciplinary-team/${DAILY}/member`;
  // Status 0 picks those who ask to join. The accept path takes the id of this membership, not
  // that of the doctor.
  const [asking] = (await owner.get(`${path}?status=0`)).body.data;
  const accept = `api/doctor/mdt-room-member/${asking.id}/accept-join-member`;
  assert.equal((await member.post(accept)).status, 403);
  assert.equal((await stranger.get(path)).status, 403);
  // Knowing the number of a room isn't enough to ask for entry.
  assert.equal((await stranger.post(`${path}-ask-to-join`)).status, 403, 'he has counted up to it');
  const colleague = await signIn('truc.lai');
  assert.equal((await colleague.post(`${path}-ask-to-join`)).body.data.status, 0);
  // Doctor 507 does have a check-in for today among the samples, so a total of 0 shows that it is
  // withheld from someone who merely asks.
  const excuses = await colleague.get('api/doctor/mdt-checkin?doctor_id=507');
  assert.equal(excuses.body.data.total, 0, 'he has only asked to join');
  assert.equal((await owner.post(accept)).status, 200);
  // Read by an ordinary member, so the new one is visible to more than the owner.
  const ids = (await member.get(path)).body.data.map(({ id }: { id: number }) => id);
  assert.ok(ids.includes(asking.id));
});

test('a case meeting has one chairman, who hears of it, as does whoever is taken out', async () => {
  const owner = await signIn();
  const chairman = async () =>
    (await owner.get(`api/go/mdt_rooms/${DAILY}`)).body.preside.name as string;
  const appoint = (doctor_id: number) =>
    owner.post(`api/doctor/multidisciplinary-team/${DAILY}/role`, { doctor_id, role: 1 });
  // The row of 507 stands before that of 508, and the view shows the first chairman it finds. Had
  // 507 kept the role, his name would still appear here.
  await appoint(508);
  assert.equal(await chairman(), 'Trần Anh Đức');
  await appoint(507);
  assert.equal(await chairman(), 'Phạm Thị Ngọc Lan');

  // Takes the title of the entry at the top of that doctor's notices.
  const heard = async (user: string) =>
    (await (await signIn(user)).get('api/doctor/notifications')).body.data.data[0]?.data.title;
  const meeting = '“Hội chẩn nội tiết hằng ngày”';
  assert.equal(await heard('duc.tran'), `Nguyễn Minh Anh đã chọn bạn làm chủ tọa của ${meeting}`);
  const { data } = (await owner.get(`api/doctor/multidisciplinary-team/${DAILY}/member`)).body;
  const { id } = data.find((member: MdtMember) => member.doctor_id === 511);
  const act = async (what: string) =>
    (await owner.post(`api/doctor/mdt-room-member/${id}/${what}`)).status;
  // The calls run in this order. Doctor 511 is already a member, so there is no request to reject
  // and the answer is 409; removing him then works.
  assert.deepEqual([await act('reject-join-member'), await act('remove')], [409, 200]);
  assert.equal(await heard('mai.nguyen'), `Nguyễn Minh Anh đã đưa bạn ra khỏi ${meeting}`);
});

test('whoever takes part enters the video room, nobody else', async () => {
  // The body is the same for each doctor and user_id stays 0, so it is the sign-in that tells them
  // apart.
  const body = { user_id: 0, room_id: `meet-${HANDOVER}`, role: 'presenter' };
  const path = 'api/go/livestream/token/generate';
  assert.equal((await (await signIn('hospital')).post(path, body)).status, 200);
  assert.equal((await (await signIn('new')).post(path, body)).status, 403);
  // Even a member gets no role beyond presenter, the one that the room grants.
  assert.equal((await (await signIn()).post(path, { ...body, role: 'broadcaster' })).status, 403);
});

test('an attendance is one record a day, and entering ends an absence', async () => {
  const doctor = await signIn();
  // Sent with the day first as 05-01-2027 but asked for with the year first as 2027-01-05. The
  // record is found only if both are understood as the same day.
  const [day, month, year] = ['05', '01', '2027'];
  const given = { mdt_room_id: DAILY, doctor_id: 501, date: `${day}-${month}-${year}` };
  const own = `api/doctor/mdt-checkin?mdt_room_id=${DAILY}&doctor_id=501&date=${year}-${month}-${day}`;
  await doctor.post('api/doctor/mdt-checkin', { ...given, status: 2, reason_not_attend: 'Trực' });
  await doctor.post('api/doctor/mdt-checkin', { ...given, status: 1 });
  const { data } = (await doctor.get(own)).body.data;
  assert.equal(data.length, 1);
  // The second answer overwrites the first record, and a reason is kept for absences alone, so it
  // turns to null.
  assert.deepEqual([data[0].status, data[0].reason_not_attend], [1, null]);
});

test('whoever is in the video room has come, whatever his phone says', async () => {
  const { get, post } = await signIn('vy.au');
  // The date on the hospital's clock, which is also how the server dates a running meeting.
  const date = wallTime(new Date()).slice(0, 10);
  const given = { mdt_room_id: DAILY, doctor_id: 533, date };
  const path = `api/doctor/mdt-checkin?mdt_room_id=${DAILY}&doctor_id=533&date=${date}`;
  const status = async () => (await get(path)).body.data.data[0].status;
  // Accepted, as she hasn't entered the video room yet. It gives the entry below something to
  // overturn.
  await post('api/doctor/mdt-checkin', { ...given, status: 2, reason_not_attend: 'Trực cấp cứu' });
  assert.equal(await status(), 2);

  const pass = (await post('api/doctor/twl-video/token')).body.data.token;
  const room = connect(`${address()}/rooms`, { forceNew: true });
  // Waiting for the acknowledgement makes sure that the entry has been handled before the status
  // is read.
  await room.emitWithAck('enter', { pass, roomName: 'mdt-noi-tiet', name: 'Vy' });
  const excuse = async () => (await post('api/doctor/mdt-checkin', { ...given, status: 2 })).status;
  // Entering has turned the absence into status 1. With the room still open, a new excuse
  // contradicts that and is refused with 422.
  assert.deepEqual([await status(), await excuse()], [1, 422]);
  // Once the room is closed the same excuse is no denial any more, so it passes.
  await send('POST', 'sandbox/end-room', { room: 'mdt-noi-tiet' });
  room.close();
  assert.equal(await excuse(), 200, 'the meeting is over');
});

test('whoever decides on a case has taken part, also without entering the meeting', async () => {
  const { get, post } = await signIn('hospital');
  const doctor_id = (await get('api/go/auth/doctor/mobile/v2/me')).body.id;
  const date = wallTime(new Date()).slice(0, 10);
  const say = async (status: number) =>
    (await post('api/doctor/mdt-checkin', { mdt_room_id: DAILY, doctor_id, date, status })).status;
  // The absence comes first, so that the 1 at the end can only stem from the decision.
  assert.equal(await say(2), 200);

  const cases = `api/doctor/mdt-room-diseases?mdt_room_id=${DAILY}&date=${date}`;
  const [{ id }] = (await get(cases)).body.data.data;
  // Deciding on the case notes the doctor as online for that day, over his own excuse.
  await post(`api/doctor/mdt-room-diseases/${id}/update-status`, { status: 2 });
  const own = `api/doctor/mdt-checkin?mdt_room_id=${DAILY}&doctor_id=${doctor_id}&date=${date}`;
  assert.equal((await get(own)).body.data.data[0].status, 1);
});

test('a case is found by its diagnosis in each language', async () => {
  const { get } = await signIn();
  const path = `api/doctor/mdt-room-diseases?mdt_room_id=${DAILY}&search=`;
  const found = async (words: string) =>
    (await get(path + encodeURIComponent(words))).body.data.data.map(({ id }: MdtCase) => id);
  const [first] = await found('loét bàn chân');
  assert.ok(first);
  // The English and French words occur just in the translations, and each must lead to this one
  // case and no other.
  assert.deepEqual(
    [await found('right foot ulcer'), await found('ulcère du pied')],
    [[first], [first]],
  );
});

test('nobody undoes what earlier meetings have decided', async () => {
  const { get, post } = await signIn('hospital');
  // Without a sort the latest come first, and the high limit keeps them on one page, so the last
  // entry is the oldest.
  const decided = async () =>
    (await get(`api/doctor/mdt-room-diseases?mdt_room_id=${DAILY}&status=2&limit=100`)).body.data
      .data;
  const oldest = (await decided()).at(-1);
  const path = `api/doctor/mdt-room-diseases/${oldest.id}/update-status`;
  assert.equal((await post(path, { status: 0 })).status, 409);
  // Compares the whole case, so a refusal that had still changed something would show.
  assert.deepEqual((await decided()).at(-1), oldest);
});

test('only the members of a room turn its slides', async () => {
  const heard: number[] = [];
  // Joins the private channel of the room with the user's own token. All three listeners write to
  // the same list.
  const enter = async (user: string) => {
    const channel = new BroadcastClient(address(), (await signIn(user)).token).private(
      'twl_room.mdt-noi-tiet',
    );
    let isOpen = false;
    channel.followLine((now) => {
      isOpen = now;
    });
    channel.listenForWhisper('changeSlideShow', ({ showing_id }) => heard.push(showing_id));
    // A whisper before the line is open might reach nobody, and the test would prove nothing.
    await until(() => isOpen);
    return channel;
  };
  const [owner, member, asking] = [
    await enter('doctor'),
    await enter('hospital'),
    await enter('thao.le'),
  ];
  asking.whisper('changeSlideShow', { showing_id: 1 });
  // The result isn't needed. The round trip gives the first whisper time to arrive, if it were let
  // through, before the permitted one.
  await signIn();
  member.whisper('changeSlideShow', { showing_id: 2 });
  await until(() => heard.length > 0);
  for (const channel of [owner, member, asking]) channel.unbind();
  // One entry: the owner hears the member, who doesn't hear himself, and the asker gets nothing. A
  // 1 would mean that the asker had turned the slides.
  assert.deepEqual(heard, [2]);
});

test('a case meeting passes to a colleague when its owner leaves the house, also if he was alone', async () => {
  const ALONE = 9006;
  // The order matters. The lone owner leaves first, so his meeting passes to the demo doctor, who
  // then leaves too and passes it on.
  for (const user of ['thao.le', 'doctor'])
    await send('POST', 'sandbox/leave-workspace', { email: `${user}@zeva.test`, workspace: '301' });
  const [member, colleague] = [await signIn('lan.pham'), await signIn('conference')];
  // The daily meeting goes to 507, its chairman in the samples.
  assert.equal((await member.get(`api/go/mdt_rooms/${DAILY}`)).body.doctor_id, 507);
  assert.equal((await colleague.get(`api/go/mdt_rooms/${ALONE}`)).body.doctor_id, 502);
  const [{ data }] = (await colleague.get('api/doctor/notifications')).body.data.data;
  const words = 'đã rời cơ sở y tế, nay bạn phụ trách “Hội chẩn thần kinh”';
  // The notice names the demo doctor as the one who left, which shows that the meeting had been
  // his in between.
  assert.equal(data.title, `Nguyễn Minh Anh ${words}`);
});
