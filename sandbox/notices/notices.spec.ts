import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NoticeGroupCount } from '../../src/api/records/notices.ts';
import { testServer } from '../testServer.ts';

const { signIn } = testServer();

test('clearing the badge leaves notices unread; marking all read covers every group', async () => {
  const { get, post } = await signIn();
  const badge = async () => (await get('api/doctor/notification/soft-unread')).body.data.count;
  const groups = async () =>
    (await get('api/doctor/notification/count-by-group')).body.data.map(
      ({ count }: NoticeGroupCount) => count,
    );

  assert.ok((await badge()) > 0);
  await post('api/doctor/notification/soft-read-all');
  assert.equal(await badge(), 0);
  assert.ok((await groups()).every((count: number) => count > 0));
  await post('api/doctor/notification/read-all');
  assert.ok((await groups()).every((count: number) => count === 0));
});
