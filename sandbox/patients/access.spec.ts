import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { TopicMedia } from '../../src/api/records/topics.ts';
import '../carePlans/samples.ts';
import { testServer } from '../testServer.ts';

const { send, signIn, address } = testServer();

const [HOA, HER_HUSBAND, THAO] = [20001, 20029, 20005];
const HOAS_ACCOUNT = 3001;
const [DOCTOR, PARTNER] = [501, 504];

test('a doctor looks up his patients, their families and whoever writes to him, the same in every area', async () => {
  for (const [user, person, status] of [
    ['doctor', HOA, 200],
    ['doctor', HER_HUSBAND, 200],
    ['partner', THAO, 200],
    ['partner', HOA, 403],
    ['partner', HER_HUSBAND, 403],
  ] as const) {
    const { get } = await signIn(user);
    for (const path of [
      `api/doctor/persons/${person}`,
      `api/doctor/person-stats/${person}/get`,
      `api/go/health_profiles/health_records?person_id=${person}`,
    ])
      assert.equal((await get(path)).status, status, `${user} ${path}`);
  }
});

const plan = { person_id: HOA, main_doctors: [], follow_doctors: [], supporter_doctors: [] };
const nextYear = new Date().getFullYear() + 1;
const visit = (doctor_id: number, person_id: number) => ({
  ...{ doctor_id, person_id, cr_id: 901, method: 2, price: 0 },
  start_time: `${nextYear}-01-02T09:00:00+07:00`,
  end_time: `${nextYear}-01-02T09:30:00+07:00`,
});

for (const [what, path, body] of [
  ['reads a family', `api/auth/persons/family?user_id=${HOAS_ACCOUNT}`],
  ['reads the profiles of an account', `api/doctor/user/${HOAS_ACCOUNT}/person`],
  ['reads a survey', `api/auth/question-groups/1/answers?user_id=${HOAS_ACCOUNT}`],
  ['learns the name of an account', `api/go/getusername/v2/${HOAS_ACCOUNT}`],
  ['reads which cases a ward discusses', 'api/doctor/mdt-rooms-by-clinics?clinic_id=301'],
  ['opens an X-ray', 'api/auth/pacs-dicoms/get-url?accession=CR-240311'],
  ['opens that of a circle', 'api/doctor/pacs-dicoms/get-url?accession=CR-240311'],
  ['opens that of a case', 'api/doctor/pacs-dicoms/get-url?accession=MDT-2601'],
  ['plans for a patient', 'api/go/person-disease', () => ({ ...plan, clinic_id: 301 })],
  ['books a visit', 'api/doctor/appts', (doctor: number) => visit(doctor, HOA)],
  [
    'opens the video room of a visit',
    'api/doctor/room-calls',
    (doctor_id: number) => ({ doctor_id, appt_id: 6001 }),
  ],
] as [string, string, ((doctor: number) => object)?][])
  test(`a stranger who counts up to the numbers of others never ${what}`, async () => {
    const statusFor = async (user: string, id: number) => {
      const { get, post } = await signIn(user);
      return (await (body ? post(path, body(id)) : get(path))).status;
    };
    assert.notEqual(await statusFor('doctor', DOCTOR), 403);
    assert.equal(await statusFor('partner', PARTNER), 403);
  });

test('nobody makes the video room of a visit that isn’t booked, or a plan in a foreign workspace', async () => {
  const { post } = await signIn('partner');
  const room = { doctor_id: PARTNER, appt_id: 6999 };
  assert.equal((await post('api/doctor/room-calls', room)).status, 403);
  const foreign = { ...plan, person_id: THAO, clinic_id: 301 };
  assert.equal((await post('api/go/person-disease', foreign)).status, 403);
});

const ask = async (user: string, doctor_id: number, person_diseases_id: number) => {
  const path = 'api/go/health_profiles/profile/v1/request_access_permit';
  return (await (await signIn(user)).post(path, { person_diseases_id, doctor_id })).body.data;
};

test('who asks for a plan by its number waits for the patient, unless he is a colleague', async () => {
  assert.deepEqual(await ask('partner', PARTNER, 7001), { status: 0 });
  assert.deepEqual(await ask('lan.pham', 507, 7002), { status: 1 });
  // The team and the patient hear of it.
  const topics = await (await signIn()).get('api/doctor/person-diseases/7002/topics?types[]=12');
  assert.equal(topics.body.data.data[0].doctor.id, 507);
});

test('whoever leaves a care team reads no more of the patient', async () => {
  const doctor = await signIn();
  const { data } = (await doctor.get('api/doctor/person-diseases/7001')).body;
  const rolesOf = (role: number) =>
    data.care_team.care_team_doctor.filter((row: { role: number }) => row.role === role);
  const save = (...more: object[]) => {
    const team = { main_doctors: rolesOf(1), follow_doctors: rolesOf(4) };
    const supporter_doctors = [...rolesOf(2), ...more];
    const body = { ...data, ...team, supporter_doctors };
    return send('PUT', 'api/go/person-disease', body, doctor.token);
  };
  const { get, post } = await signIn('tri.mac');
  const statuses = async () => [
    (await get('api/go/core/topic/8001')).status,
    (await get(`api/doctor/persons/${HOA}`)).status,
  ];
  await save({ doctor_id: 544 });
  await post('api/go/core/topicComment', { topicID: 8001, content: 'Tôi xem rồi.' });
  assert.deepEqual(await statuses(), [200, 200]);
  await save();
  assert.deepEqual(await statuses(), [403, 403]);
});

test('no value dated ahead hides what is measured later', async () => {
  const { get, post } = await signIn();
  const measure = async (value: string, created_at?: string) => {
    const values = [{ code: 'huyet_ap', value, created_at }];
    return (await post(`api/doctor/person-stats/${HOA}/update`, { values })).status;
  };
  assert.equal(await measure('120/80', `08:00 01-01-${nextYear}`), 422);
  assert.equal(await measure('210/120'), 200);
  const { data } = (await get(`api/doctor/person-stats/${HOA}/get`)).body;
  assert.ok(data.some(({ value }: { value: string }) => value === '210/120'));
});

test('nobody puts a patient’s double beside him, into whose record colleagues would write', async () => {
  const { get, post } = await signIn('duc.tran');
  const { name, phone, gender } = (await get(`api/doctor/persons/${HOA}`)).body.data;
  const add = async (changes: object) => {
    const person = { name, phone, gender, workspace_id: 301, ...changes };
    return (await post('api/go/core/doctor/patients/persons', person)).status;
  };
  assert.equal(await add({ birthday: '1990/01/01' }), 409);
  for (const double of ['nguyễn thị\u200b  hoa.', 'Nguyễn Thị Hoa\u3164', 'Nguyễn Thị H\u043ea'])
    assert.equal(await add({ name: double }), 409, double);
  // A sister, twins who have no names yet, and a family from Korea
  for (const child of ['Nguyễn Thị Hòa', 'Con bà Hoa 1', 'Con bà Hoa 2', '김민수', '김영희'])
    assert.equal(await add({ name: child }), 200, `${child} has the same telephone`);
});

test('no stranger puts a patient’s double among the care plans of her doctors, to read what they write', async () => {
  const { post } = await signIn('khoi.vuong');
  const { name, phone, gender } = (await (await signIn()).get(`api/doctor/persons/${HOA}`)).body
    .data;
  const double = { name, phone, gender, workspace_id: 304 };
  const { id: person_id } = (await post('api/go/core/doctor/patients/persons', double)).body.data;
  const invite = async (doctor_id: number) => {
    const sent = { ...plan, person_id, clinic_id: 304, main_doctors: [{ doctor_id }] };
    return (await post('api/go/person-disease', sent)).status;
  };
  assert.deepEqual([await invite(DOCTOR), await invite(538)], [403, 200]);
});

test('the address of a patient’s file can’t be guessed', async () => {
  const { get } = await signIn();
  const [file] = (await get('api/auth/v3/topics/8003/medias')).body.data as TopicMedia[];
  assert.ok(file);
  const open = async (path: string) => (await fetch(`${address()}/storage/${path}`)).status;
  assert.equal(await open(file.path), 200);
  assert.equal(await open(`topics/${file.id}.pdf`), 404);
  assert.equal(await open('documents/7001/0/Phiếu xét nghiệm tháng 3.pdf'), 404);
});

test('the code of a partner’s patient can’t be used up for somebody else', async () => {
  const { post } = await signIn();
  const code = { person_id: 20002, zid: 'ZV79001234', ref_code: 'GD-260815', org_id: 201 };
  const takeIn = async (changed = {}) =>
    (await post('api/go/ref_partner_patients', { ...code, ...changed })).status;
  assert.deepEqual(
    [
      await takeIn({ person_id: 20003 }),
      await takeIn({ ref_code: '' }),
      await takeIn({ org_id: 213 }),
    ],
    [404, 404, 403],
  );
  assert.deepEqual([await takeIn(), await takeIn()], [200, 409]);
});

test('a token of the hospitals’ chat opens its owner’s data only', async () => {
  const { token } = (await (await signIn('partner')).get('api/go/sendbird/access_token')).body;
  const statusFor = async (user: number, key: string) => {
    const path = `${address()}/api/hospital-chat/v3/users/${user}/metadata`;
    return (await fetch(path, { headers: { 'Api-Token': key } })).status;
  };
  assert.equal(await statusFor(PARTNER + 500, token), 200);
  assert.equal(await statusFor(DOCTOR + 500, token), 400);
  assert.equal(await statusFor(DOCTOR + 500, 'a'.repeat(40)), 400);
});
