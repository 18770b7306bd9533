import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CoreDocument } from '../../src/api/records/carePlans.ts';
import { testServer } from '../testServer.ts';

const { signIn, address } = testServer();

const path = (folder: number, page = 1, plan = 7001) =>
  `api/go/documents?person_disease_id=${plan}&type=4&parent_id=${folder}&page_size=20&page_num=${page}`;

test('the folders of a care plan come in pages, folders first, for those who may read it', async () => {
  const doctor = await signIn();
  const first = (await doctor.get(path(0))).body;
  const second = (await doctor.get(path(0, 2))).body;
  assert.deepEqual([first.code, first.last_page, second.data.length], [undefined, 2, 1]);
  const kinds = first.data.map(({ is_file }: CoreDocument) => is_file).join('');
  assert.match(kinds, /^1110+$/);

  const outsider = await signIn('partner');
  assert.equal((await outsider.get(path(0))).status, 403);
  assert.equal((await doctor.get(path(0, 1, 1))).status, 404);
});

test("a patient's documents belong to one care plan and come by kind, the newest first", async () => {
  const doctor = await signIn();
  const documentsOf = async (plan: number, more = '') =>
    (await doctor.get(`api/doctor/persons/20001/documents?person_diseases_id=${plan}${more}`)).body
      .data;
  const all = await documentsOf(7001);
  assert.deepEqual([all.data.length, all.last_page], [15, 2]);
  assert.ok(all.data[0].created_at > all.data[14].created_at);
  const tests = await documentsOf(7001, '&type=3&limit=150');
  assert.equal(tests.data.length, tests.total);
  assert.ok(tests.total > 10 && tests.total < all.total);
  assert.equal((await documentsOf(7002)).total, 1);
});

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
