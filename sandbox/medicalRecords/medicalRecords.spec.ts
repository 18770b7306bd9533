import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { EmrIndication, EmrTreatmentDay } from '../../src/api/records/medicalRecords.ts';
import { testServer } from '../testServer.ts';

const { send, signIn } = testServer();
const RECORD = 11_001;

const ordersOf = async (doctor: Awaited<ReturnType<typeof signIn>>, type: number) => {
  const path = `api/doctor/emr/${RECORD}/indications?type=${type}&limit=20&page=`;
  const pages = [await doctor.get(`${path}1`), await doctor.get(`${path}2`)];
  return pages.flatMap(({ body }): EmrIndication[] => body.data);
};

test('every doctor of the workspace reads its records, nobody else', async () => {
  const path = `api/v1/medical-records/${RECORD}/master`;
  const { body } = await (await signIn('hospital')).get(path);
  assert.equal(body.data.person.name, 'Nguyễn Thị Hoa');
  assert.equal((await (await signIn('new')).get(path)).status, 403);
});

test('a record names the bed that its patient has on the ward', async () => {
  const doctor = await signIn();
  const bedOf = async () =>
    (await doctor.get(`api/v1/medical-records/${RECORD}/master`)).body.data.medical_record_master
      .admission_bed;
  assert.equal(await bedOf(), '305-2');
  const found = await doctor.get(
    `api/go/reservations/mobiles?ws_id=301&status=2&from=2000-01-01&to=2100-01-01&keyword=${encodeURIComponent('Nguyễn Thị Hoa')}`,
  );
  const end = { status: 4, actual_out: Math.floor(Date.now() / 1000) };
  const path = `api/go/reservations/change-state/${found.body.data[0].ID}`;
  assert.equal((await send('PUT', path, end, doctor.token)).status, 200);
  assert.equal(await bedOf(), undefined);
});

test('results that the hospital holds back come once it is asked', async () => {
  const doctor = await signIn();
  const late = (await ordersOf(doctor, 1)).find(({ name }) => name === 'Điện giải đồ');
  assert.ok(late && late.status === 1 && !late.result);
  const values = `api/go/core/lis/indications_by_ids?ids=${late.id}`;
  assert.equal((await doctor.get(values)).body.data, null);
  await doctor.post('api/go/zeva-hv/sync-core-indication-medical-record-by-ids', {
    emr_indication_ids: [late.id],
  });
  const [found] = (await doctor.get(values)).body.data;
  assert.equal(found.Data[0].examination_result_values[0].value, '128');
});

test('a note stays on its own sheet', async () => {
  const doctor = await signIn();
  const path = `api/v1/medical-records/${RECORD}/emr-treatments-by-date?limit=20&page=1`;
  const days: EmrTreatmentDay[] = (await doctor.get(path)).body.data;
  const sheets = days.flatMap(({ emr_treatments = [] }) => emr_treatments);
  const [evening, morning] = ['21:15', '07:30'].map((time) =>
    sheets.find(({ date }) => date.includes(time)),
  );
  assert.ok(evening && morning);
  await doctor.post(`api/v1/emr-treatments/${evening.id}`, { note: 'Ngủ ngon' });
  const noteOf = async ({ id }: { id: number }) =>
    (await doctor.get(`api/go/medical_record/treatment/${id}`)).body.note;
  assert.deepEqual(
    [await noteOf(evening), await noteOf(morning)],
    ['Ngủ ngon', 'Theo dõi kali máu.'],
  );
});
