import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { EmrIndication } from '../../src/api/records/medicalRecords.ts';
import { testServer } from '../testServer.ts';

const { signIn } = testServer();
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

test('results that the hospital holds back come once it is asked', async () => {
  const doctor = await signIn();
  const late = (await ordersOf(doctor, 1)).find(({ name }) => name === 'Điện giải đồ');
  assert.ok(late && late.status === 1 && !late.result);
  const values = `api/go/core/lis/indications_by_ids?ids=${late.id}`;
  assert.deepEqual((await doctor.get(values)).body.data, []);
  await doctor.post('api/go/zeva-hv/sync-core-indication-medical-record-by-ids', {
    emr_indication_ids: [late.id],
  });
  const [found] = (await doctor.get(values)).body.data;
  assert.equal(found.Data[0].examination_result_values[0].value, '128');
});

test('a note stays on its own sheet', async () => {
  const doctor = await signIn();
  const path = `api/v1/medical-records/${RECORD}/emr-treatments-by-date?limit=20&page=1`;
  const [today] = (await doctor.get(path)).body.data;
  const [evening, morning] = today.emr_treatments;
  await doctor.post(`api/v1/emr-treatments/${evening.id}`, { note: 'Ngủ ngon' });
  const noteOf = async ({ id }: { id: number }) =>
    (await doctor.get(`api/go/medical_record/treatment/${id}`)).body.note;
  assert.deepEqual(
    [await noteOf(evening), await noteOf(morning)],
    ['Ngủ ngon', 'Theo dõi kali máu.'],
  );
});
