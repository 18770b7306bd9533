import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { DoctorWorkingTime } from '../../src/api/records/workspaces.ts';
import { testServer } from '../testServer.ts';

const { signIn } = testServer();

test('saving working time replaces the rooms in the body and keeps the others', async () => {
  const { get, post } = await signIn();
  const week_days = [{ week_day: 1, status: 1, slots: [{ start: '08:00', end: '09:00' }] }];
  const body = { doctor_id: 501, list_dr_wt: [{ cr_id: 902, slot_duration: 30, week_days }] };
  assert.equal((await post('api/go/core/drWt', { ...body, doctor_id: 503 })).status, 403);
  assert.equal((await post('api/go/core/drWt', body)).status, 200);
  const stranger = await signIn('new');
  assert.equal((await stranger.post('api/go/core/drWt', { ...body, doctor_id: 505 })).status, 403);

  const rooms: DoctorWorkingTime[] = (await get('api/go/core/drWt/501')).body.data;
  const rangesOf = (room: number) =>
    rooms
      .find(({ consulting_room }) => consulting_room?.id === room)
      ?.list_week_days?.find(({ week_day }) => week_day === 1)?.working_slot;
  assert.deepEqual(rangesOf(902), [{ original_range: '08:00-09:00' }]);
  assert.deepEqual(rangesOf(901), [{ original_range: '07:00-17:00' }]);
});
