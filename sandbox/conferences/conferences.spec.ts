/*
 * Tests who may see a conference, check people in and enter its video rooms. Most tests sign in
 * several accounts on one shared server and compare the status codes they get; one calls the
 * check-in handler directly so that it can move the clock. What a test stores stays for those
 * after it, which is why the check-in tests use different tickets.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { DAY, HOUR } from '../clock.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import type { Call, Handler } from '../router.ts';
import { testServer } from '../testServer.ts';
import { checkinRequests } from './checkin.ts';
import { tickets } from './ticketSamples.ts';

const { send, signIn } = testServer();
const CONFERENCE = 31;
const OWN_ROOM = 8602;
const TOKEN = 'api/go/livestream/token/generate';

test('a conference is open to those who are registered for it', async () => {
  // The second account isn't registered for the conference, so each path has to work for one and
  // be refused to the other.
  const [doctor, stranger] = [await signIn(), await signIn('new')];
  for (const path of [
    `api/go/conference/${CONFERENCE}`,
    `api/go/conference/conference_groups?conference_id=${CONFERENCE}`,
    `api/go/conference/conference_session?conference_id=${CONFERENCE}`,
    `api/go/conference/conference_registrants?conference_id=${CONFERENCE}&registration_type=2`,
    `api/go/conference/conference_circle/${OWN_ROOM}`,
    `api/go/core/circle/${OWN_ROOM}/attachment?folderId=0`,
    `api/go/circle/qa/topic?circle_id=${OWN_ROOM}`,
  ]) {
    assert.equal((await doctor.get(path)).status, 200, path);
    assert.equal((await stranger.get(path)).status, 403, path);
  }
  // The online check-in names its room in the query and needs the same registration as the pages
  // above.
  const presence = 'second/api/go/online-checkin?room_id=conference-8601';
  assert.equal(
    (await stranger.post(presence)).status,
    403,
    'nobody counts as present from outside',
  );
});

test('staff check an attendee in once a day, with a ticket for today', async () => {
  const [staff, attendee] = [await signIn(), await signIn('conference')];
  const ticket = (code: string) => `api/go/core/doctor/qrcode/${code}?conference_id=${CONFERENCE}`;
  // One code has a ticket and the other has none. Both must give 403, or the difference would show
  // who is registered.
  for (const code of ['ZV0507', 'ZV9999'])
    assert.equal((await attendee.get(ticket(code))).status, 403, 'he would learn who has one');
  assert.equal((await staff.get(ticket('ZV9999'))).status, 404);

  // The lookup returns ids as strings, but the check-in compares them with numbers.
  const idsOf = async (code: string) =>
    (await staff.get(ticket(code))).body.data.org_service_trans.map(({ id }: { id: string }) =>
      Number(id),
    );
  const check = async (ids: number[], type: number) =>
    (await staff.post('api/go/core/doctor/checkin', { org_service_trans_ids: ids, type })).body;
  const ids = await idsOf('ZV0507');
  // The second arrival must return the time of the first, because only the first one of a day is
  // stored.
  const [{ checkin_time }] = (await check(ids, 1)).data;
  assert.equal((await check(ids, 1)).data[0].checkin_time, checkin_time);
  const [left] = (await check(ids, 2)).data;
  assert.ok(left.checkout_time >= checkin_time);

  // A departure without an arrival comes first here. The arrival that follows must leave the
  // departure time as it is.
  const other = await idsOf('ZV0508');
  const [{ checkout_time }] = (await check(other, 2)).data;
  assert.equal((await check(other, 1)).data[0].checkout_time, checkout_time);

  // A newly recorded arrival would carry the present time, so a value more than an hour old proves
  // that the stored one was kept.
  const [old] = (await check(await idsOf('ZV0510'), 1)).data;
  assert.ok(Date.now() - old.checkin_time > 3_600_000);
});

test('whoever left in the evening, or was only said to, comes in the next morning', ({ mock }) => {
  const run = checkinRequests['POST api/go/core/doctor/checkin'] as Handler;
  const org_service_trans_ids = tickets.get(doctors.duc.code)?.entries.map(({ id }) => id);
  const check = (type: number) => {
    const body = { org_service_trans_ids, type };
    // biome-ignore lint/suspicious/noExplicitAny: the answer as the app gets it
    return (run({ account: accountOf(doctors.anh), body } as Call) as any).data[0];
  };
  // Records a departure for somebody who may never have arrived, as a mistaken or mischievous
  // helper could.
  check(2);
  // `DAY` is 24 and `HOUR` is in milliseconds, so the product is one day in milliseconds.
  const morning = Date.now() + DAY * HOUR;
  // Only `Date` is replaced, which is what the handler's clock reads. The test context puts the
  // real one back when the test ends.
  mock.timers.enable({ apis: ['Date'], now: morning });
  assert.equal(check(1).checkin_time, morning);
});

test('a member enters a video room in the role that the organisers gave him', async () => {
  const [owner, guest] = [await signIn(), await signIn('conference')];
  const make = `api/go/circle/doctor/create/roomConference/${OWN_ROOM}`;
  // The member tries first, so the refusal can't come from the room having been made already.
  assert.equal((await guest.post(make)).status, 403);
  assert.equal((await owner.post(make)).status, 200);

  const room = await guest.get(`api/go/conference/conference_circle/${OWN_ROOM}`);
  const room_id = room.body.one_hundred_ms_conf_id;
  assert.equal((await guest.post(TOKEN, { room_id, role: 'guest' })).status, 200);
  // Being a member isn't enough: the role asked for must be one he holds. The stranger below is
  // refused even as a guest.
  assert.equal((await guest.post(TOKEN, { room_id, role: 'presenter' })).status, 403);
  const stranger = await signIn('new');
  assert.equal((await stranger.post(TOKEN, { room_id, role: 'guest' })).status, 403);

  const seat = await owner.post('api/go/circle/doctor/role/conference', { circle_id: 8604 });
  // The role arrives as JSON text inside the JSON answer, so it has to be parsed a second time.
  assert.equal(JSON.parse(seat.body.one_hundred_ms_role).conference, 'e-v');
  const cabin = { room_id: 'conference-8604', role: 'e-v' };
  assert.equal((await owner.post(TOKEN, cabin)).status, 200);
});

test('who has left a circle comes back without the part that he had in its video room', async () => {
  const doctor = await signIn();
  const list = await doctor.get(
    `api/go/circle/doctor/list?keyword=${encodeURIComponent('Cấp cứu')}`,
  );
  const [circle] = list.body.data;
  // The part of the owner's address before the @ serves as the name to sign in with.
  const owner = await signIn(circle.seed_info.email.split('@')[0]);
  const enter = async (role: string) => {
    const wish = { room_id: circle.one_hundred_ms_conf_id, role };
    return (await doctor.post('api/go/livestream/token/generate', wish)).status;
  };
  // Shows that he holds the role at the start; without this, the 403 at the end would prove
  // nothing about leaving.
  assert.equal(await enter('e-v'), 200);
  // The answer carries the id of the membership, which the DELETE takes instead of the circle's
  // id.
  const own = await doctor.post(`api/doctor/circles/${circle.id}/member/${1001}`);
  const leave = `api/go/circle/doctor/reject/${own.body.data.id}`;
  assert.equal((await send('DELETE', leave, undefined, doctor.token)).status, 200);
  await doctor.get(`api/doctor/circles?code=${circle.code}`);
  // Joining again yields an id of its own, which the owner must accept before the doctor is let in
  // as a plain guest.
  const { id } = (await doctor.post(`api/doctor/circles/${circle.id}/join`)).body.data;
  assert.equal((await owner.post(`api/go/circle/doctor/accept/${id}`)).status, 200);
  assert.deepEqual([await enter('e-v'), await enter('guest')], [403, 200]);
});
