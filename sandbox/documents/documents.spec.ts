import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CoreDocument } from '../../src/api/records/carePlans.ts';
import { testServer } from '../testServer.ts';

const { signIn } = testServer();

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
