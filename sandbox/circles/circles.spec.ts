/*
 * Checks who may find, join, lead and leave a circle, by requests of several signed-in doctors
 * and, in the last test, by asking `rightsIn` directly. The tests run in order on the same sample
 * circles, 8501 closed and 8502 open, and change their members as they go. A membership has an id
 * of its own, apart from circle and account, and accepting and rejecting work with that id. Its
 * status moves from 0, asked, to 2, in.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Circle, CircleMember, CircleStatistic } from '../../src/api/records/circles.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { testServer } from '../testServer.ts';
import { joinedMembers, roles } from './circles.ts';
import { rightsIn } from './rights.ts';
import './samples.ts';

const { signIn, send } = testServer();

/**
 * Signs in and wraps the requests used below. Lists ask for 99 entries so that one page holds all
 * of them.
 */
const doctorOf = async (user: string) => {
  const { token, get, post } = await signIn(user);
  const body = async (reply: ReturnType<typeof get>) => (await reply).body;
  return {
    post,
    get,
    // A refusal shows as `error` in the body, with no `data`, which is why the tests look there
    // and not at a status.
    members: (circle: number, status: number): Promise<{ data?: CircleMember[]; error?: string }> =>
      body(
        get(`api/go/circle/doctor/listmember?circle_id=${circle}&status=${status}&page_size=99`),
      ),
    statistic: (circle: number): Promise<CircleStatistic> =>
      body(get(`api/go/circle/doctor/statistic/${circle}`)),
    circles: async (status: string) =>
      (await get(`api/go/circle/doctor/list?status=${status}&page_size=99`)).body.data.map(
        ({ id }: Circle) => id,
      ),
    // One request for three cases: turning down somebody who asks, putting out a member, and
    // leaving by oneself.
    reject: (member: number) => send('DELETE', `api/go/circle/doctor/reject/${member}`, {}, token),
  };
};

test('a doctor finds a circle by its code, asks, and is in once the owner lets him', async () => {
  const [owner, guest] = await Promise.all([doctorOf('doctor'), doctorOf('hospital')]);
  const circle: Circle = (
    await owner.post('api/go/circle/doctor/create', { name: 'Tuyến yên', description: '', type: 1 })
  ).body.data;
  assert.equal((await owner.circles('accepted')).includes(circle.id), true);

  // Called four times: before the code is known, after that, while waiting, and once inside.
  const ask = () => guest.post(`api/doctor/circles/${circle.id}/join`);
  assert.equal((await ask()).status, 403, 'he could count up to it');
  // Finding the circle by its code is what opens the way to ask; the same request failed just
  // before.
  const found = await guest.get(`api/doctor/circles?code=${circle.code}`);
  assert.deepEqual(
    found.body.data.data.map(({ name }: Circle) => name),
    ['Tuyến yên'],
  );
  const look = async () => (await guest.get(`api/go/circle/doctor/${circle.id}`)).body.data?.code;
  assert.equal(await look(), undefined, 'its number alone tells nothing');
  const { id, status } = (await ask()).body.data;
  assert.equal(status, 0);
  // Asking twice makes no second membership but returns the one that waits.
  assert.equal((await ask()).body.data.id, id);
  assert.deepEqual(await guest.circles('waiting'), [circle.id]);
  // Somebody who only waits may not see who is in.
  assert.ok((await guest.members(circle.id, 2)).error);

  const admit = (doctor: typeof owner) => doctor.post(`api/go/circle/doctor/accept/${id}`);
  // He cannot let himself in, and his failed attempt must leave him waiting for the owner.
  assert.equal((await admit(guest)).status, 500);
  assert.equal((await admit(owner)).body.status, 2);
  assert.equal((await guest.members(circle.id, 2)).data?.length, 2);
  // Asking from inside changes nothing: he is not set back to 0.
  assert.equal((await ask()).body.data.status, 2);
  assert.equal((await guest.reject(id)).status, 200);
  assert.equal((await owner.statistic(circle.id)).member_count, 1);
});

test('only those who may decide about members, and nobody removes the owner', async () => {
  const [owner, member, stranger] = await Promise.all(
    ['doctor', 'duc.tran', 'hospital'].map(doctorOf),
  );
  assert.ok(owner && member && stranger);
  const [closed, open] = [8501, 8502];
  // The first waits to be let into the closed circle. The first member with status 2 is the owner
  // himself, whom nobody can remove below, not even he.
  const [asked] = (await owner.members(closed, 0)).data ?? [];
  const [first] = (await owner.members(closed, 2)).data ?? [];
  const [patient] = (await owner.members(open, 1)).data ?? [];
  assert.ok(asked && first && patient);

  assert.ok((await member.members(closed, 0)).error);
  // Looks a membership up by account. The owner gets it; a plain member of the closed circle gets
  // nothing.
  const look = async ({ post }: typeof owner) =>
    (await post(`api/doctor/circles/${closed}/member/${asked.user_id}`)).body.data?.id;
  assert.deepEqual([await look(owner), await look(member)], [asked.id, undefined]);
  // The same member is refused in the closed circle and succeeds in the open one two lines on. The
  // stranger's attempt must come before that, while there is still somebody to reject.
  assert.equal((await member.reject(asked.id)).status, 500);
  assert.equal((await stranger.reject(patient.id)).status, 500);
  assert.equal((await member.reject(patient.id)).status, 200);
  assert.equal((await member.reject(first.id)).status, 500);
  assert.equal((await owner.reject(first.id)).status, 500);
  assert.equal((await owner.reject(patient.id)).status, 500, 'already gone');

  const change = { name: 'Của tôi', description: '' };
  assert.equal((await member.post(`api/doctor/circles/${open}/update`, change)).status, 403);
  assert.equal((await member.post(`api/doctor/circles/${open}/delete`)).status, 403);
  const nameless = { name: '   ', description: '' };
  assert.equal((await owner.post(`api/doctor/circles/${open}/update`, nameless)).status, 422);
  // One address twice. The count of invitations may rise by one only.
  const members = [{ email: 'hospital@zeva.test' }, { email: 'hospital@zeva.test' }];
  assert.equal(
    (await member.post(`api/doctor/circles/${closed}/members`, { members })).status,
    403,
  );
  // Taken after the refused attempt, so only the owner's invitation counts in the difference.
  const before = await owner.statistic(closed);
  await owner.post(`api/doctor/circles/${closed}/members`, { members });
  assert.equal((await owner.statistic(closed)).invited_count, before.invited_count + 1);
  // Whoever is invited accepts by the number of the circle; nobody else has to let him in.
  await stranger.post(`api/go/circle/doctor/acceptJoin/${closed}`);
  assert.ok((await stranger.circles('accepted')).includes(closed));
});

test('whoever is put out of an open circle reads by whom, and so does its owner', async () => {
  const [owner, rival, thao] = await Promise.all(['doctor', 'duc.tran', 'thao.le'].map(doctorOf));
  assert.ok(owner && rival && thao);
  // Reads only the newest notification, so each check must come before the next event.
  const latest = async ({ get }: typeof owner) =>
    (await get('api/doctor/notifications')).body.data.data[0]?.data.title;
  const members = (await rival.members(8502, 2)).data;
  const place = members?.find(({ user_id }) => user_id === accountOf(doctors.thao).id);
  assert.equal((await rival.reject(place?.id ?? 0)).status, 200);
  const circle = '“Sống khỏe cùng đái tháo đường”';
  assert.equal(await latest(thao), `Trần Anh Đức đã đưa bạn ra khỏi ${circle}`);
  assert.equal(await latest(owner), `Trần Anh Đức đã đưa Lê Phương Thảo ra khỏi ${circle}`);

  // Once out, he has to find the circle by its code again before he may ask.
  const { code } = (await owner.get('api/go/circle/doctor/8502')).body.data;
  await thao.get(`api/doctor/circles?code=${code}`);
  const { id } = (await thao.post('api/doctor/circles/8502/join')).body.data;
  // The same request as before, but now he is still waiting. The messages therefore say that he
  // was not let in, instead of that he was put out.
  assert.equal((await rival.reject(id)).status, 200);
  assert.equal(await latest(thao), `Trần Anh Đức không nhận bạn vào ${circle}`);
  assert.equal(await latest(owner), `Trần Anh Đức không nhận Lê Phương Thảo vào ${circle}`);
});

test('in an open circle any doctor decides who comes and goes, but no patient', () => {
  // Chosen by role, so the test depends on no particular account.
  const [patient] = joinedMembers(8502).filter(({ role }) => role === roles.patient);
  assert.equal(rightsIn(8502, accountOf(doctors.duc).id).admits, true);
  // A patient is a member in full and still admits nobody: that right hangs on being a doctor, not
  // on being inside.
  assert.deepEqual(rightsIn(8502, patient?.userId ?? 0), {
    isOwner: false,
    isMember: true,
    admits: false,
    seesAuthors: false,
  });
});
