import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NoticeGroupCount } from '../../src/api/records/notices.ts';
import { testServer } from '../testServer.ts';

const { send, signIn } = testServer();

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

test('an invitation says from whom it is, and none gets lost on a day with many', async () => {
  const [doctor, colleague] = [await signIn(), await signIn('duc.tran')];
  const list = async () => (await doctor.get('api/doctor/notifications')).body.data;
  const count = async () => (await list()).total;
  const before = await count();
  const name = 'Gấp”. Phạm Thị Ngọc Lan: “40 UI';
  const circle = (await colleague.post('api/go/circle/doctor/create', { name })).body.data;
  const members = [{ email: 'doctor@zeva.test' }];
  for (let times = 0; times < 40; times += 1) {
    const { body } = await colleague.post(`api/doctor/circles/${circle.id}/members`, { members });
    const path = `api/go/circle/doctor/reject/${body.data[0].id}`;
    await send('DELETE', path, undefined, colleague.token);
  }
  assert.equal((await count()) - before, 40);
  const [latest] = (await list()).data;
  const title = 'Trần Anh Đức mời bạn tham gia “Gấp. Phạm Thị Ngọc Lan: 40 UI”';
  assert.equal(latest.data.title, title, 'neither the platform nor another colleague');
});
