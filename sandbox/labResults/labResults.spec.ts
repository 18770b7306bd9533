import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { PersonTestResult } from '../../src/api/records/monitoring.ts';
import { testServer } from '../testServer.ts';

const { signIn, address } = testServer();

const DOCUMENTS = 'api/doctor/persons/20001/documents';

const form = (fields: Record<string, string>, file?: File) => {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  if (file) body.append('file', file);
  return body;
};

test('an uploaded document is found under its name on its plan alone, with its file', async () => {
  const { get, post } = await signIn();
  const fields = { person_id: '20001', person_diseases_id: '7001', content: 'Đơn 12/2026?' };
  const file = new File(['%PDF-1.4'], 'scan.PDF', { type: 'application/pdf' });
  assert.equal((await post(DOCUMENTS, form({ ...fields, type: '2' }))).status, 422);
  assert.equal((await post(DOCUMENTS, form({ ...fields, type: '2' }, file))).body.code, 200);

  const listOf = async (plan: number, type: number) =>
    (await get(`${DOCUMENTS}?person_diseases_id=${plan}&type=${type}`)).body.data.data;
  const [newest] = await listOf(7001, 2);
  assert.deepEqual([newest.name, newest.content], ['Đơn 12/2026?.PDF', 'Đơn 12/2026?']);
  assert.equal(await (await fetch(`${address()}/storage/${newest.link}`)).text(), '%PDF-1.4');
  assert.equal((await listOf(7002, 2)).length, 0);
});

test('the files inside a document lie on the server that was asked', async () => {
  const { get } = await signIn();
  const { data } = (await get(`${DOCUMENTS}?person_diseases_id=7001&type=3`)).body.data;
  const whole = data.find(({ name }: { name: string }) => name === 'Bộ kết quả tháng này');
  const [file] = JSON.parse(whole.document_link).document_link;
  assert.equal((await fetch(file.url)).headers.get('content-type'), 'image/png');
});

test('results open one by one, for those who may read their plan', async () => {
  const doctor = await signIn();
  const list = 'api/doctor/person-test-result?person_diseases_id=7001&limit=150';
  const { data, total } = (await doctor.get(list)).body.data;
  const [first] = data as PersonTestResult[];
  assert.equal(total, 25);
  const values = `api/doctor/person-diseases/7001/person-test?person_test_result_id=${first?.id}`;
  assert.equal((await doctor.get(values)).body.data.data[0].test_name, 'Glucose lúc đói');

  const outsider = await signIn('partner');
  const paths = [list, values, `api/doctor/person-test-result/${first?.id}/show`];
  const replies = await Promise.all(paths.map(outsider.get));
  assert.deepEqual(
    replies.map(({ status }) => status),
    [403, 403, 403],
  );
});
