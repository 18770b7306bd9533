import assert from 'node:assert/strict';
import { test } from 'node:test';
import { drawingOf } from '../papers/drawings.ts';
import { sizeOf } from '../papers/pictures.ts';
import { testServer } from '../testServer.ts';
import { accountByEmail } from './accounts.ts';

const { signIn, address } = testServer();

test('a saved profile is the same person everywhere, with the uploaded picture', async () => {
  const { get, post } = await signIn('thao.le');
  const form = new FormData();
  form.set('name', 'Lê Thảo');
  form.set('email', '');
  form.set('phone', '0900000000');
  const picture = new Uint8Array(drawingOf(600, 2000, '')());
  form.set('avatar', new File([picture], 'me.jpg', { type: 'image/jpeg' }));
  const me = (await post('api/doctor/me', form)).body.data;
  assert.deepEqual(
    [me.name, me.user.name, me.user.email],
    ['Lê Thảo', 'Lê Thảo', 'thao.le@zeva.test'],
  );

  form.set('avatar', new File(['<svg xmlns="http://www.w3.org/2000/svg"/>'], 'me.jpg'));
  assert.equal((await post('api/doctor/me', form)).status, 422, 'it may draw a million shapes');
  form.delete('avatar');
  for (const email of ['Lan.Pham@zeva.test', 'thief@zeva.test']) {
    form.set('email', email);
    assert.equal((await post('api/doctor/me', form)).status, 422, 'new passwords are sent there');
  }
  form.set('email', 'thao.le@zeva.test');
  for (const name of [
    ...['nguyễn  minh anh', 'Nguyễn Minh \u0410nh', 'TS.BSCK2 Nguyễn Minh Anh', 'Nguyên Minh Ánh'],
    ...['Trần Anh \u00d0ức', '\u202ecứĐ hnA nầrT', 'Hỗ trợ ZEVA', '\u200b', '...'],
    ...['Bệnh viện Minh Tâm', 'Ruxa Care', 'Quản trị viên', 'Hệ thống'],
    ...['Nguyễn Minh Anh Khoa Nội', 'Nguyễn Minh Anh (ICU)', 'Nguyễn Minh Anh, HSCC'],
  ]) {
    form.set('name', name);
    assert.equal((await post('api/doctor/me', form)).status, 422, `${name} passes for another`);
  }
  // Nobody would see the rest.
  form.set('name', ` Nguyễn Minh Anh${'\u2003 '.repeat(90)}Thư`);
  assert.equal((await post('api/doctor/me', form)).body.data.name, 'Nguyễn Minh Anh Thư');
  form.set('name', 'Lê Thế Thông');
  assert.equal((await post('api/doctor/me', form)).status, 200, 'he is no system (“hệ thống”)');
  form.set('name', 'Lê Thảo');
  assert.equal((await post('api/doctor/me', form)).status, 200);
  form.set('name', 'Lê Thảo'.repeat(1000));
  assert.equal((await post('api/doctor/me', form)).status, 413, 'all who see him have to load it');

  const profile = (await get(`api/auth/doctors/${me.id}`)).body.data;
  assert.equal(profile.user.avatar, me.user.avatar);
  const shown = await (await fetch(`${address()}/storage/${me.user.avatar}`)).arrayBuffer();
  assert.deepEqual(sizeOf(new Uint8Array(shown)), { width: 300, height: 1000 });
  assert.equal((await get(`api/go/getusername/v2/${me.user_id}`)).body.Name, 'Lê Thảo');
});

test('nobody takes a name that a colleague has given up, but she may take it back', async () => {
  const [yen, other] = [await signIn('yen.dang'), await signIn('trang.vu')];
  const former = accountByEmail('yen.dang@zeva.test')?.name ?? '';
  const rename = async ({ post }: typeof yen, name: string) =>
    (await post('api/doctor/me', { name })).status;
  assert.equal(await rename(yen, `${former} Vy`), 200);
  assert.equal(await rename(other, former), 422);
  assert.equal(await rename(yen, former), 200);
  assert.equal(await rename(other, `${former} Vy`), 422, 'she has written under it');
});
