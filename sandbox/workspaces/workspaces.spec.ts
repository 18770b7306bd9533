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
  await takeOut('doctor');
  assert.deepEqual(await places(), [false, 403, 403, 403, 403, 403]);
  // It was his, and he could let in a helper.
  assert.equal((await post('api/doctor/mdt-room-member/92009/accept-join-member')).status, 403);
});
