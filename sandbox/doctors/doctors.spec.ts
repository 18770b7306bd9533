import assert from 'node:assert/strict';
import { test } from 'node:test';
import { drawingOf } from '../papers/drawings.ts';
import { sizeOf } from '../papers/pictures.ts';
import { testServer } from '../testServer.ts';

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
  // Nobody would see the rest.
  form.set('name', ` Nguyễn Minh Anh${'\u2003 '.repeat(90)}Thư`);
  assert.equal((await post('api/doctor/me', form)).body.data.name, 'Nguyễn Minh Anh Thư');
  const nameForAll = async () => (await get(`api/go/getusername/v2/${me.user_id}`)).body.Name;
  form.set('name', 'Lê Thảo');
  assert.equal((await post('api/doctor/me', form)).status, 200);
  assert.equal(await nameForAll(), 'Lê Thảo');

  const profile = (await get(`api/auth/doctors/${me.id}`)).body.data;
  assert.equal(profile.user.avatar, me.user.avatar);
  const shown = await (await fetch(`${address()}/storage/${me.user.avatar}`)).arrayBuffer();
  assert.deepEqual(sizeOf(new Uint8Array(shown)), { width: 300, height: 1000 });
});
