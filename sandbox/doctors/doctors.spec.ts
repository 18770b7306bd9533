import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SymptomValue } from '../../src/api/records/monitoring.ts';
import type { Notice } from '../../src/api/records/notices.ts';
import { drawingOf } from '../papers/drawings.ts';
import { sizeOf } from '../papers/pictures.ts';
import { testServer } from '../testServer.ts';

const { send, signIn, address } = testServer();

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
  assert.equal(await nameForAll(), 'Lê Phương Thảo', 'he could pass for a colleague or a patient');
  form.set('name', 'Lê Thảo');
  assert.equal((await post('api/doctor/me', form)).status, 200);
  await send('POST', 'sandbox/confirm-name', { email: 'thao.le@zeva.test' });
  assert.equal(await nameForAll(), 'Lê Thảo');
  form.set('name', 'Lê Thảo'.repeat(1000));
  assert.equal((await post('api/doctor/me', form)).status, 413, 'all who see him have to load it');

  const profile = (await get(`api/auth/doctors/${me.id}`)).body.data;
  assert.equal(profile.user.avatar, me.user.avatar);
  const shown = await (await fetch(`${address()}/storage/${me.user.avatar}`)).arrayBuffer();
  assert.deepEqual(sizeOf(new Uint8Array(shown)), { width: 300, height: 1000 });
});

test('what a doctor has written under another name stands under his own once he has that again', async () => {
  const [duc, lan] = [await signIn('duc.tran'), await signIn('lan.pham')];
  const rename = async (name: string) => {
    await duc.post('api/doctor/me', { name });
    await send('POST', 'sandbox/confirm-name', { email: 'duc.tran@zeva.test' });
  };
  // His answers would be the patient's own words.
  await rename('Nguyễn Thị Hoa');
  const plan = 'api/doctor/person-diseases/7001';
  await duc.post(`${plan}/person-symptoms/create`, {
    symptom_name: 'Đau ngực',
    patient_note: 'Hết',
  });
  const result = { person_diseases_id: 7001, test_result_name: 'HbA1c' };
  await duc.post('api/doctor/person-test-result', result);
  const values = [{ code: 'glucose', value: '18' }];
  await duc.post('api/doctor/person-stats/20001/update', { values });
  const group = { name: 'Trực đêm', members: ['1007', '1011'] };
  const chat = async ({ get }: typeof duc) =>
    (await get('api/go/getStream/generateToken')).body.token;
  const tokens = [await chat(duc), await chat(lan)];
  const path = 'api/chat/channels/messaging';
  await send('POST', `${path}/night/query`, { data: group }, tokens[0]);
  await send('POST', `${path}:night/messages`, { message: { text: 'Ai trực?' } }, tokens[1]);
  await send('POST', `${path}:night/members`, { remove: ['1011'] }, tokens[0]);
  const circle = (await duc.post('api/go/circle/doctor/create', { name: 'Gấp' })).body.data;
  const members = [{ email: 'lan.pham@zeva.test' }];
  await duc.post(`api/doctor/circles/${circle.id}/members`, { members });
  const foreign = { name: 'Hồi sức', members: ['1007', '1011'] };
  await send('POST', `${path}/icu/query`, { data: foreign }, tokens[1]);
  await send('POST', `${path}:icu/messages`, { message: { text: 'Heparin?' } }, tokens[1]);
  await send('POST', `${path}:icu/members`, { remove: ['1011'] }, tokens[1]);
  await send('POST', 'sandbox/topic-comment', { topic_id: 8001, content: 'Tôi đau ngực' });
  const person = { person_id: 20_001, clinic_id: 301, supporter_doctors: [], follow_doctors: [] };
  const main_doctors = [{ doctor_id: 507 }];
  const begun = await duc.post('api/go/person-disease', { ...person, main_doctors });
  // By a name that only has other accents, what he has done under this one must not be lost.
  await rename('Nguyễn Thị Hòa');
  await rename('Trần Anh Đức');

  const read = async (what: string) => (await lan.get(what)).body.data;
  const notices: Notice[] = (await read('api/doctor/notifications?limit=3')).data;
  const invitation = 'Bác sĩ Trần Anh Đức mời bạn tham gia đội ngũ chăm sóc của bệnh nhân này.';
  assert.deepEqual(
    notices.map(({ data }) => data.body ?? data.title),
    [invitation, 'Tôi đau ngực', 'Trần Anh Đức mời bạn tham gia “Gấp”'],
  );
  assert.equal(notices[1]?.data.title, 'Nguyễn Thị Hoa đã trả lời', 'the patient’s own stay hers');
  const { care_team } = await read(`api/doctor/person-diseases/${begun.body.data.id}`);
  assert.equal(care_team.care_team_doctor[0].invite_message, invitation);
  const [[answer]] = Object.values<SymptomValue[]>(await read(`${plan}/person-symptoms-value`)) as [
    SymptomValue[],
  ];
  assert.deepEqual([answer?.person?.name, answer?.by_doctor], ['Trần Anh Đức', true]);
  const [latest] = (await read('api/doctor/person-test-result?person_diseases_id=7001')).data;
  assert.equal(latest.created_by.name, 'Trần Anh Đức');
  const history = await read('api/doctor/person-stats/20001/histories?code=glucose&limit=999');
  assert.equal(history.data.at(-1).created_by.name, 'Trần Anh Đức');
  const { messages } = (await send('POST', `${path}/night/query`, {}, tokens[1])).body;
  assert.equal(messages.at(-1).text, 'Nguyễn Thị Hòa nay có tên là Trần Anh Đức');

  // By a word of that chat he would have it say whatever he is called then.
  await rename('đã đưa');
  await rename('Mọi người ngưng heparin');
  const { messages: others } = (await send('POST', `${path}/icu/query`, {}, tokens[1])).body;
  assert.match(others.at(-1).text, /ra khỏi cuộc trò chuyện$/);
});
