import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { WorkspaceMember } from '../../src/api/records/workspaces.ts';
import { testServer } from '../testServer.ts';

const { send, signIn } = testServer();

test('colleagues come in pages and are found without accents', async () => {
  const { get } = await signIn();
  const path = 'api/doctor/clinics/301/v2/doctors';
  const ids = new Set<number>();
  let pages = 1;
  for (let page = 1; page <= pages; page += 1) {
    const { data, last_page } = (await get(`${path}?page=${page}&limit=15`)).body.data;
    for (const { doctor_id } of data as WorkspaceMember[]) ids.add(doctor_id);
    pages = last_page;
  }
  assert.ok(pages > 2);
  assert.equal(ids.size, (await get(path)).body.data.total);

  const search = (words: string) => get(`${path}?search=${encodeURIComponent(words)}`);
  for (const words of ['duc', 'ĐỨC']) {
    const names = (await search(words)).body.data.data.map(
      ({ doctor }: WorkspaceMember) => doctor?.name,
    );
    assert.deepEqual(names, ['Trần Anh Đức']);
  }
});

test('only colleagues learn who works where, and where its patients pay to', async () => {
  const [colleague, stranger] = [await signIn(), await signIn('new')];
  for (const path of [
    'api/doctor/clinics/301/doctors',
    'api/doctor/clinics/301/v2/doctors',
    'api/go/core/org/workspace/member/301',
    'api/go/core/org/members?orgId=201',
    'api/doctor/bank-accounts?clinic_id=301',
    'api/doctor/consulting-rooms?clinic_id=301',
  ]) {
    const statuses = [(await colleague.get(path)).status, (await stranger.get(path)).status];
    assert.deepEqual(statuses, [200, 403], path);
  }
});

test('a code asks to join; the accepted doctor finds the workspace and a notice', async () => {
  const { get, post } = await signIn('yen.dang');
  const join = (code: string) => post('api/auth/invites', { type: 'clinic', code });
  const workspaces = async () => (await get('api/doctor/v2/clinics')).body.data.total;

  assert.equal((await join('XXXXXX')).status, 422);
  assert.ok((await join('tim123')).body.data);
  assert.equal(await workspaces(), 1);

  while ((await workspaces()) === 1) await wait(200);
  assert.equal((await join('TIM123')).status, 422);
  const notices = await get('api/doctor/notifications?group_type=workspace_x_organization');
  assert.match(notices.body.data.data[0].type, /WorkspaceAcceptJoinToWorkspaceNotify$/);
});

const takeOut = (user: string) =>
  send('POST', 'sandbox/leave-workspace', { email: `${user}@zeva.test`, workspace: '301' });

test('nobody reads a workspace’s patients after his time there by what he has done as a colleague', async () => {
  const [PLAN, PATIENT] = [7004, 20025];
  const users = ['huong.ngo', 'quynh.bui', 'ngoc.truong'] as const;
  const [scanner, writer, invited] = [
    await signIn(users[0]),
    await signIn(users[1]),
    await signIn(users[2]),
  ];
  const request = { person_diseases_id: PLAN, doctor_id: 519 };
  const path = 'api/go/health_profiles/profile/v1/request_access_permit';
  assert.deepEqual((await scanner.post(path, request)).body.data, { status: 1 });
  const begun = { receiverUserId: 3001, person_disease_id: 7001, title: 'Thuốc', content: 'Uống' };
  const topic = (await writer.post('api/go/core/topic', begun)).body.data.id;

  const ways = [
    [scanner, `api/doctor/persons/${PATIENT}`],
    [scanner, `api/doctor/person-diseases/${PLAN}`],
    [writer, 'api/doctor/persons/20001'],
    [writer, `api/go/core/topic/${topic}`],
    // The patient's team has chosen her.
    [invited, 'api/doctor/person-diseases/7001'],
  ] as const;
  const statuses = () => Promise.all(ways.map(async ([{ get }, path]) => (await get(path)).status));
  assert.deepEqual(await statuses(), [200, 200, 200, 200, 200]);
  for (const user of users) await takeOut(user);
  assert.deepEqual(await statuses(), [403, 403, 403, 403, 200]);
});

test('whoever is taken out of a workspace hears its meetings no more, nor is he booked there or reads former visits', async () => {
  const { get, post } = await signIn();
  const day = new Date(Date.now() + 48 * 3600_000).toISOString().slice(0, 10);
  const places = async () => {
    const slots = await get(`api/auth/v1/timeslots/901?doctor_id=501&date=${day}`);
    const opened = [
      'go/core/org/members?orgId=201',
      'go/mdt_rooms/9001',
      'go/meet-rooms/9501',
      'v2/doctor/appointments/6014',
      'v2/doctor/appointments/6003',
    ];
    const answers = await Promise.all(opened.map((path) => get(`api/${path}`)));
    return [slots.body.data.length > 0, ...answers.map(({ status }) => status)];
  };
  assert.deepEqual(await places(), [true, 200, 200, 200, 200, 200]);
  const date = `05/01/${new Date().getFullYear() + 2}`;
  const times = { appt_time: `08:00 ${date}`, appt_time_end: `08:30 ${date}` };
  assert.equal((await post('api/doctor/appointments/6005', times)).status, 200);
  const statusOfMoved = async () => (await get('api/doctor/persons/20003')).status;
  assert.equal(await statusOfMoved(), 200);
  const hasGroup = async () =>
    JSON.stringify((await get('api/auth/chat/list')).body.data.group).includes('Bác sĩ trẻ');
  assert.equal(await hasGroup(), true);
  await takeOut('doctor');
  assert.equal(await hasGroup(), false, 'the older chat has the patients of those years');
  // The patient of tomorrow still waits for him.
  assert.deepEqual(await places(), [false, 403, 403, 403, 403, 200]);
  assert.equal(await statusOfMoved(), 403, 'he has kept a patient by moving her visit');
  for (const [appt_id, status] of [
    [6014, 403],
    [6003, 200],
  ]) {
    const room = await post('api/doctor/room-calls', { appt_id, doctor_id: 501 });
    const codes = await get(`api/go/livestream/room/visit-${appt_id}/room_code`);
    assert.deepEqual([room.status, codes.status], [status, status]);
  }
  // It was his, and he could let in a helper.
  assert.equal((await post('api/doctor/mdt-room-member/92009/accept-join-member')).status, 403);
});
