/*
 * Checks that the sample data fits the time of day. For each of six clock times it starts a test
 * server at that moment, signs in, and reads appointments, notices, topics and a symptom diary
 * through the API. Appointments mustn't overlap, and what has already happened mustn't lie in the
 * future.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { UpcomingAppointment } from '../src/api/records/appointments.ts';
import type { Notice } from '../src/api/records/notices.ts';
import type { DoctorTopic } from '../src/api/records/topics.ts';
import { at, time } from './clock.ts';
import { testServer } from './testServer.ts';

/**
 * Tested against the start of "HH:mm:ss": 22:00 to 05:59 is night, 21:59 and 06:00 are not.
 */
const AT_NIGHT = /^(2[23]|0[0-5])/;
const HALF_HOUR = 30 * 60_000;

for (const hour of ['00:03', '06:58', '08:10', '13:50', '16:45', '23:57']) {
  const now = at(0, hour);
  const { signIn } = testServer(now);

  test(`the sample data is believable at ${hour}`, async () => {
    const { get } = await signIn();
    const list = async (path: string) => (await get(path)).body.data;

    const upcoming: UpcomingAppointment[] = await list(
      'api/go/core/doctor/appointment/upcoming/501?limit=100&page=1',
    );
    const starts = upcoming.map(({ start_time }) => new Date(start_time).getTime());
    assert.ok((starts[0] ?? 0) - now.getTime() < 2 * HALF_HOUR, 'there is a visit to join');
    // The list has to come in order of time, each visit ending before the next begins. The last
    // one is compared with infinity.
    for (const [index, start] of starts.entries())
      assert.ok(start + HALF_HOUR <= (starts[index + 1] ?? Number.POSITIVE_INFINITY));
    // Cutting off the date leaves the time, so the same patient at the same time on two days
    // counts as a duplicate.
    const rows = upcoming.map(
      ({ patient_name, start_time }) => patient_name + start_time.slice(10),
    );
    assert.deepEqual(rows, [...new Set(rows)], 'a patient and a time name one appointment');
    for (const { patient_name, start_time } of upcoming)
      assert.ok(patient_name !== 'Nguyễn Thị Hoa' || !/[03]0:00$/.test(start_time));
    for (const { method, start_time } of upcoming)
      assert.ok(method === 2 || !AT_NIGHT.test(start_time.slice(11)));

    const notices: Notice[] = (await list('api/doctor/notifications?limit=100')).data;
    const topics: DoctorTopic[] = (await list('api/doctor/topics?person_id=20001&limit=100')).data;
    // The newest notice is set apart because it is stamped with the present, which at 23:57 is
    // itself at night.
    const [reminder, ...others] = notices.map(({ created_at }) => new Date(created_at));
    assert.deepEqual(reminder, now);
    for (const moment of [...others, ...topics.map(({ updated_at }) => new Date(updated_at))]) {
      assert.ok(moment <= now);
      assert.doesNotMatch(time(moment), AT_NIGHT);
    }
    const diary = await list('api/doctor/person-diseases/7001/person-symptoms-value');
    for (const { updated_at } of Object.values<{ updated_at: string }[]>(diary).flat())
      assert.ok(new Date(updated_at) <= now);
  });
}
