/*
 * Tests sign-in, colleagues, invitations, profiles, working time and notices through HTTP calls to
 * one test server. The tests share that server and run one after another, and several change what
 * it stores, so most sign in as a doctor of their own or restrict themselves to data that the
 * others leave alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type {
  DoctorWorkingTime,
  NoticeGroupCount,
  WorkspaceMember,
} from '../src/api/records/identity.ts';
import { testServer } from './testServer.ts';

const { send, signIn } = testServer();

test('sign-in refuses in the three ways that the app tells apart', async () => {
  const refused = (username: string, password = '') =>
    send('POST', 'api/auth/login', { username, password });

  // The password is empty by default and the name is no e-mail address, so both fields must be
  // reported.
  const empty = await refused('doctor');
  assert.equal(empty.status, 422);
  assert.deepEqual(Object.keys(empty.body.errors), ['username', 'password']);

  // This refusal is told by a `status` in the body, unlike the other two, which are told by that
  // of the response.
  const locked = await refused('locked@zeva.test', 'x');
  assert.equal(locked.body.status, 414);

  const wrong = await refused('doctor@zeva.test', 'x');
  assert.equal(wrong.status, 400);
  assert.equal(typeof wrong.body.message, 'string');
});

test('an expired session answers 401, and another sign-in works', async () => {
  const doctor = await signIn('lan.pham');
  assert.equal((await doctor.get('api/auth/visit')).status, 200);
  // Ends the session on the server while `doctor` still holds his token, so the next call shows
  // how an old token is answered.
  await send('POST', 'sandbox/expire-session', { email: 'lan.pham@zeva.test' });
  assert.equal((await doctor.get('api/auth/visit')).status, 401);
  assert.equal((await (await signIn('lan.pham')).get('api/auth/visit')).status, 200);
});

test('the second back end takes one sign-up, then knows the account and renews its tokens', async () => {
  const body = { email: 'partner@zeva.test', password: 'zeva-sandbox' };
  const call = (name: string, sent: object = body) => send('POST', `second/api/go/${name}`, sent);

  // The order matters: the same login must fail before the sign-up and succeed after it, and a
  // second sign-up must meet the existing account.
  assert.equal((await call('userlogin')).status, 400);
  assert.equal((await call('usersignup')).status, 200);
  assert.equal((await call('usersignup')).status, 409);
  const { refreshToken } = (await call('userlogin')).body.data;
  // Both rounds send the same refresh token. A renewal must not use it up, or a phone that never
  // stored the answer would be signed out.
  for (const _ of ['first', 'a phone that was closed too early']) {
    const renewed = await call('refresh-token', { refresh_token: refreshToken });
    assert.ok(renewed.body.data.accessToken && renewed.body.data.refreshToken);
  }
});

test('colleagues come in pages and are found without accents', async () => {
  const { get } = await signIn();
  const path = 'api/doctor/clinics/301/v2/doctors';
  const pages = await Promise.all([1, 2, 3].map((page) => get(`${path}?page=${page}&limit=15`)));
  const ids = pages.flatMap(({ body }) =>
    body.data.data.map(({ doctor_id }: WorkspaceMember) => doctor_id),
  );
  // At 15 a page, 33 colleagues make pages of 15, 15 and 3. The set counts different ids, so
  // someone who came twice in place of another would lower the number.
  assert.equal(new Set(ids).size, 33);
  assert.equal(pages[0]?.body.data.last_page, 3);

  const search = (words: string) => get(`${path}?search=${encodeURIComponent(words)}`);
  // The two spellings test small and capital letters as well as accents. "Đ" needs care of its
  // own, since Unicode normalization doesn't split it into a D and a mark.
  for (const words of ['duc', 'ĐỨC']) {
    const names = (await search(words)).body.data.data.map(
      ({ doctor }: WorkspaceMember) => doctor.name,
    );
    assert.deepEqual(names, ['Trần Anh Đức']);
  }
});

test('a code asks to join; the accepted doctor finds the workspace and a notice', async () => {
  const { get, post } = await signIn('yen.dang');
  const join = (code: string) => post('api/auth/invites', { type: 'clinic', code });
  const workspaces = async () => (await get('api/doctor/v2/clinics')).body.data.total;

  assert.equal((await join('XXXXXX')).status, 422);
  // The code is accepted in small letters, too.
  assert.ok((await join('tim123')).body.data);
  // Asking isn't joining: right after the request the doctor still has his one workspace.
  assert.equal(await workspaces(), 1);

  // Nothing in this test accepts the request; the server does so after a while, and the loop asks
  // every 200 ms until the total changes. Only then is the same code refused.
  while ((await workspaces()) === 1) await wait(200);
  assert.equal((await join('TIM123')).status, 422);
  const notices = await get('api/doctor/notifications?group_type=workspace_x_organization');
  assert.match(notices.body.data.data[0].type, /WorkspaceAcceptJoinToWorkspaceNotify$/);
});

test('a saved profile is the same person everywhere, with the uploaded picture', async () => {
  const { get, post } = await signIn('thao.le');
  const form = new FormData();
  form.set('name', 'Lê Thảo');
  form.set('email', '');
  form.set('phone', '0900000000');
  form.set('avatar', new File(['picture'], 'me.jpg', { type: 'image/jpeg' }));
  const me = (await post('api/doctor/me', form)).body.data;
  // The name changes in both places where it is kept, while the empty e-mail field leaves the old
  // address standing.
  assert.deepEqual(
    [me.name, me.user.name, me.user.email],
    ['Lê Thảo', 'Lê Thảo', 'thao.le@zeva.test'],
  );

  // The profile is read by the doctor's id and the user name by `user_id`, two different numbers
  // for one person.
  const profile = (await get(`api/auth/doctors/${me.id}`)).body.data;
  assert.equal(profile.user.avatar, me.user.avatar);
  assert.equal((await get(`api/go/getusername/v2/${me.user_id}`)).body.Name, 'Lê Thảo');
});

test('saving working time replaces the rooms in the body and keeps the others', async () => {
  const { get, post } = await signIn();
  const week_days = [{ week_day: 1, status: 1, slots: [{ start: '08:00', end: '09:00' }] }];
  const body = { doctor_id: 501, list_dr_wt: [{ cr_id: 902, slot_duration: 30, week_days }] };
  // 501 is the signed-in doctor, so the same hours for 503 are refused.
  assert.equal((await post('api/go/core/drWt', { ...body, doctor_id: 503 })).status, 403);
  assert.equal((await post('api/go/core/drWt', body)).status, 200);

  const rooms: DoctorWorkingTime[] = (await get('api/go/core/drWt/501')).body.data;
  const rangesOf = (room: number) =>
    rooms
      .find(({ consulting_room }) => consulting_room.id === room)
      ?.list_week_days.find(({ week_day }) => week_day === 1)?.working_slot;
  // Room 902 was in the body and has the new hours, with start and end joined into one range. Room
  // 901 wasn't and keeps its own.
  assert.deepEqual(rangesOf(902), [{ original_range: '08:00-09:00' }]);
  assert.deepEqual(rangesOf(901), [{ original_range: '07:00-17:00' }]);
});

test('clearing the badge leaves notices unread; marking all read covers every group', async () => {
  const { get, post } = await signIn();
  const badge = async () => (await get('api/doctor/notification/soft-unread')).body.data.count;
  const groups = async () =>
    (await get('api/doctor/notification/count-by-group')).body.data.map(
      ({ count }: NoticeGroupCount) => count,
    );

  // There must be unread notices at the start, or the zero after clearing would prove nothing.
  assert.ok((await badge()) > 0);
  await post('api/doctor/notification/soft-read-all');
  assert.equal(await badge(), 0);
  // Has to be checked before `read-all`, which brings these same counts to zero.
  assert.ok((await groups()).every((count: number) => count > 0));
  await post('api/doctor/notification/read-all');
  assert.ok((await groups()).every((count: number) => count === 0));
});

test('a planned answer is given once', async () => {
  const { get } = await signIn();
  await send('POST', 'sandbox/next-answer', { path: 'auth/visit', status: 500, body: { a: 1 } });
  // The planned status and body come back unchanged, though the path was given without its `api/`.
  // The next call gets the usual answer again.
  assert.deepEqual(await get('api/auth/visit'), { status: 500, body: { a: 1 } });
  assert.equal((await get('api/auth/visit')).status, 200);
});
