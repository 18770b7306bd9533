import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CoreDocument } from '../src/api/records/carePlans.ts';
import { testServer } from './testServer.ts';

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
