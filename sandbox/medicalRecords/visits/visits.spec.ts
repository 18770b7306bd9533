/*
 * Runs the health record and visit requests against a test server whose clock is set to 09:10
 * today. The first test narrows the clinic's list by day, room and name; the second follows one
 * patient from records to visits to a visit's detail, before and after a sync. Expected counts
 * come straight from the samples, so a change there has to be carried over here.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { HealthRecord, PatientVisitRow } from '../../../src/api/records/medicalRecords.ts';
import { onDay, wallTime } from '../../hospitalClock.ts';
import { testServer } from '../../testServer.ts';

// At that time it would be night in other zones, when no patient is seen.
process.env.TZ = 'Asia/Ho_Chi_Minh';
/**
 * Late enough for the 07:10 visit of the main sample patient to fall on this day.
 */
const { signIn } = testServer(onDay(0, '09:10'));
const HOA = 20_001;
const MAIN = 301;

test('today’s patients of the clinic, by room and by name', async () => {
  const doctor = await signIn();
  const today = wallTime(onDay(0, '09:10')).slice(0, 10);
  const found = async (filter: string) => {
    const span = `from=${today} 00:00:00&to=${today} 23:59:59`;
    const { body } = await doctor.get(`api/go/health_records?clinic_id=${MAIN}&${span}${filter}`);
    return { total: body.page.total as number, rows: body.data as HealthRecord[] };
  };
  // The queue of 17 in samples.ts plus that 07:10 visit. Patients still waiting count too, as the
  // span covers the whole day.
  assert.equal((await found('')).total, 18);
  assert.equal((await found('&cr_id=903')).total, 4);
  assert.equal((await found('&cr_id=904')).total, 0);
  // Typed without accents, the keyword still has to find the accented name. The exact comparison
  // also proves that a missing birthday leaves no key behind.
  const { rows } = await found('&keyword=vo van tai');
  assert.deepEqual(
    rows.map(({ person }) => person),
    [{ name: 'Võ Văn Tài', phone: '0918273645' }],
  );
  const outsider = await signIn('new');
  assert.equal((await outsider.get(`api/go/health_records?clinic_id=${MAIN}`)).status, 403);
});

test('a patient’s clinics, each with its own visits, and findings once the hospital is asked', async () => {
  const doctor = await signIn();
  const base = 'api/go/health_profiles/health_records';
  const records: HealthRecord[] = (await doctor.get(`${base}?person_id=${HOA}`)).body.data;
  const visitsOf = async ({ id }: HealthRecord, person = HOA) =>
    doctor.get(`${base}/patient_visit?health_record_id=${id}&person_id=${person}&page_size=10`);
  // An empty array would count as true here, so false for the record without visits means that its
  // answer holds no list at all.
  const areThere = await Promise.all(
    records.map(async (record) => Boolean((await visitsOf(record)).body.data)),
  );
  assert.deepEqual(areThere, [true, true, false]);

  const [main] = records;
  assert.ok(main);
  // The record exists but belongs to someone else. Either check may refuse it, so only success is
  // ruled out.
  assert.notEqual((await visitsOf(main, 20_002)).status, 200);
  const path = `api/go/patient_visits?health_record_id=${main.id}&cr_id=`;
  const [newest]: PatientVisitRow[] = (await doctor.get(path)).body.data;
  assert.ok(newest);
  const detail = async () => (await doctor.get(`${base}/patient_visit/${newest.id}`)).body;
  // Must come before the sync, which changes the visit on the server for good.
  assert.equal((await detail()).presciption, undefined);
  await doctor.post(`api/go/zeva-hv/sync-raw-health-record-by-pv-id/${newest.id}`);
  assert.equal((await detail()).presciption.length, 1);
});
