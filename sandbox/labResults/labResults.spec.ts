/*
 * Tests over HTTP who may read lab results and open a study. The default doctor gets through, a
 * partner is refused on the list, the values and the detail alike, and a study's address dies with
 * the session it was made in.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { PersonTestResult } from '../../src/api/records/monitoring.ts';
import { testServer } from '../testServer.ts';

const { signIn } = testServer();

test('results open one by one, for those who may read their plan', async () => {
  const doctor = await signIn();
  // The limit has to cover the whole plan, or `total` would exceed the rows of the page.
  const list = 'api/doctor/person-test-result?person_diseases_id=7001&limit=150';
  const { data, total } = (await doctor.get(list)).body.data;
  const [first] = data as PersonTestResult[];
  assert.equal(total, data.length);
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

test('nobody opens a study from the history of a computer whose doctor has signed out', async () => {
  const doctor = await signIn();
  const path = 'api/auth/pacs-dicoms/get-url?accession=CR-240311';
  const address: string = (await doctor.get(path)).body.data;
  // Fetches without the doctor's credentials, as from a browser's history; the address alone must
  // decide.
  const open = async () => (await fetch(address)).status;
  assert.equal(await open(), 200);
  await doctor.signOut();
  assert.equal(await open(), 403);
});
