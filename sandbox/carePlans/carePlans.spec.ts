import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { PersonDisease, PersonDiseaseBody } from '../../src/api/records/carePlans.ts';
import type { DoctorTopic } from '../../src/api/records/topics.ts';
import { testServer } from '../testServer.ts';

const { send, signIn } = testServer();

type Doctor = Awaited<ReturnType<typeof signIn>>;

const COLLEAGUES = { 'lan.pham': 507, 'duc.tran': 508 };

const body = (changes: Partial<PersonDiseaseBody> = {}): PersonDiseaseBody => ({
  person_id: 20001,
  clinic_id: 301,
  diseases_name: 'Gút',
  diseases_stage: '',
  diseases_current_cure: '',
  diseases_previous_cure: '',
  background_diseases: '',
  treatment_summary: '',
  contact_name: '',
  contact_phone: '',
  contact_relationship: '',
  main_doctors: [{ doctor_id: 501, clinic_id: 301 }],
  follow_doctors: [{ doctor_id: COLLEAGUES['lan.pham'], clinic_id: 301 }],
  supporter_doctors: [],
  ...changes,
});

const plansOf = async ({ get }: Doctor, is_accepted: 0 | 1): Promise<PersonDisease[]> =>
  (await get(`api/doctor/person-diseases?is_accepted=${is_accepted}&keyword=gut&limit=1000`)).body
    .data.data;

test('a team is invited, answers, and changes with the plan', async () => {
  const [doctor, lan, duc] = await Promise.all([signIn(), signIn('lan.pham'), signIn('duc.tran')]);
  const plan: PersonDisease = (await doctor.post('api/go/person-disease', body())).body.data;
  assert.equal((await plansOf(doctor, 1)).length, 1);
  assert.equal((await plansOf(lan, 0)).length, 1);

  const care_team_id = plan.care_team?.id;
  const accept = { care_team_id, clinic_id: 301 };
  assert.equal((await duc.post('api/go/person-disease/doctor/accept', accept)).status, 404);
  assert.equal((await lan.post('api/go/person-disease/doctor/accept', accept)).status, 200);
  assert.equal((await lan.post('api/go/person-disease/doctor/accept', accept)).status, 200);
  const topics = (await lan.get(`api/doctor/person-diseases/${plan.id}/topics`)).body.data.data;
  assert.deepEqual(
    topics.map(({ type }: DoctorTopic) => type),
    [12],
  );
  assert.equal((await lan.post(`api/doctor/care-teams/${care_team_id}/reject`)).status, 409);
  assert.equal((await plansOf(lan, 1)).length, 1);

  const changed = body({ follow_doctors: [{ doctor_id: COLLEAGUES['duc.tran'], clinic_id: 301 }] });
  const update = ({ token }: Doctor) =>
    send('PUT', 'api/go/person-disease', { ...changed, id: plan.id }, token);
  assert.equal((await update(duc)).status, 403);
  const ofAnother = { ...changed, person_id: 20005, id: plan.id };
  assert.equal((await send('PUT', 'api/go/person-disease', ofAnother, doctor.token)).status, 422);
  assert.equal((await update(lan)).status, 200);
  const { body: history } = await doctor.get(`api/doctor/person-diseases/${plan.id}/histories`);
  assert.deepEqual(
    history.data.data.map(({ care_team }: PersonDisease) =>
      care_team?.care_team_doctor?.map(({ doctor_id }) => doctor_id),
    ),
    [
      [501, COLLEAGUES['duc.tran']],
      [501, COLLEAGUES['lan.pham']],
    ],
  );
  assert.equal((await plansOf(lan, 1)).length, 0);
  assert.equal((await plansOf(duc, 0)).length, 1);
  assert.equal((await duc.post(`api/doctor/care-teams/${care_team_id}/reject`)).status, 200);
  assert.equal((await plansOf(duc, 0)).length, 0);
});

test('everybody in a team may change all of it, supporters and invited doctors too', async () => {
  const users = { main: 'doctor', treating: 'lan.pham', supporter: 'duc.tran' };
  const ids = { main: 501, treating: 507, supporter: 508 };
  type Role = keyof typeof ids;
  const doctors = (roles: Role[]) =>
    roles.map((role) => ({ doctor_id: ids[role], clinic_id: 301 }));
  const teamOf = (main: Role[], treating: Role[], supporter: Role[]) =>
    body({
      main_doctors: doctors(main) as PersonDiseaseBody['main_doctors'],
      follow_doctors: doctors(treating),
      supporter_doctors: doctors(supporter),
    });
  const everybody = teamOf(['main'], ['treating'], ['supporter']);
  const people = {
    main: await signIn(users.main),
    treating: await signIn(users.treating),
    supporter: await signIn(users.supporter),
  };
  const plan: PersonDisease = (await people.main.post('api/go/person-disease', everybody)).body
    .data;
  const update = async (who: Role, change: string, team: PersonDiseaseBody, status = 200) => {
    const changed = { ...team, diseases_name: change, id: plan.id };
    const reply = await send('PUT', 'api/go/person-disease', changed, people[who].token);
    assert.equal(reply.status, status, `${who} ${change}`);
  };
  await update('supporter', 'changes the texts before he has joined', everybody);
  const accept = { care_team_id: plan.care_team?.id, clinic_id: 301 };
  for (const role of ['treating', 'supporter'] as const)
    await people[role].post('api/go/person-disease/doctor/accept', accept);

  const two = teamOf(['main', 'treating'], [], ['supporter']);
  await update('supporter', 'makes a colleague main doctor, too', two, 422);
  await update('supporter', 'takes his place', teamOf(['supporter'], ['treating'], ['main']));
  await update('main', 'takes it back', everybody);
  await update('treating', 'takes out the supporter', teamOf(['main'], ['treating'], []));
  await update('main', 'hands over', teamOf(['treating'], ['main'], []));
  const heard = async ({ get }: Doctor) =>
    (await get('api/doctor/notifications')).body.data.data[0].data.title;
  const [taken, chosen] = [await heard(people.supporter), await heard(people.treating)];
  assert.match(taken, /^Phạm Thị Ngọc Lan đã đưa bạn ra khỏi đội ngũ chăm sóc của /);
  assert.match(chosen, /^Nguyễn Minh Anh đã chọn bạn làm bác sĩ chính của /);
});

test('whoever is invited as something else reads by whom', async () => {
  const [main, treating, invited] = [
    await signIn(),
    await signIn('lan.pham'),
    await signIn('duc.tran'),
  ];
  const plan: PersonDisease = (await main.post('api/go/person-disease', body())).body.data;
  const { id } = plan;
  await treating.post('api/go/person-disease/doctor/accept', { care_team_id: plan.care_team?.id });
  const invite = ({ token }: Doctor, team: Partial<PersonDiseaseBody>) =>
    send('PUT', 'api/go/person-disease', { ...body(team), id }, token);
  const duc = { doctor_id: 508, clinic_id: 301 };
  await invite(treating, { supporter_doctors: [duc] });
  const others = [501, 507].map((doctor_id) => ({ doctor_id, clinic_id: 301 }));
  await invite(main, { main_doctors: [duc], follow_doctors: others });
  const { data } = (await invited.get(`api/doctor/person-diseases/${id}`)).body;
  const { role, invite_message } = data.care_team.care_team_doctor.find(
    ({ doctor_id }: { doctor_id: number }) => doctor_id === 508,
  );
  assert.equal(role, 1);
  assert.match(invite_message, /^Bác sĩ Nguyễn Minh Anh mời bạn/, 'not who asked him to help');
  const [latest] = (await invited.get('api/doctor/notifications')).body.data.data;
  assert.equal(latest.data.body, invite_message);
});

test('nobody adds to what a colleague has advised a patient', async () => {
  const [doctor, colleague] = [await signIn(), await signIn('duc.tran')];
  const advice = 'api/doctor/person-diseases/7001/advice';
  const { id } = (await doctor.post(advice, { content: 'Đo đường huyết lúc đói' })).body.data;
  const todos = [{ content: 'Ghi vào sổ', frequency_value: 1, frequency_unit: 'ngày' }];
  const sent = todos.map((todo) => ({ ...todo, is_done: true, created_by: 1008 }));
  const add = ({ post }: Doctor) =>
    post(`api/doctor/person-diseases/advice/${id}/multi-create-todos`, { todos: sent });
  assert.equal((await add(colleague)).status, 403);
  assert.equal((await add(doctor)).status, 200);
  const [given] = (await colleague.get(advice)).body.data.data;
  assert.deepEqual(given.todos, todos);
});

test('whoever has no account isn’t written to when a doctor joins his team', async () => {
  const [doctor, lan] = await Promise.all([signIn(), signIn('lan.pham')]);
  const patient = { workspace_id: 301, name: 'Lê Văn Tám', gender: 1, phone: '0987111222' };
  const person = (await doctor.post('api/go/core/doctor/patients/persons', patient)).body.data;
  const begun = await doctor.post('api/go/person-disease', body({ person_id: person.id }));
  const { id, care_team }: PersonDisease = begun.body.data;
  const accept = { care_team_id: care_team?.id, clinic_id: 301 };
  assert.equal((await lan.post('api/go/person-disease/doctor/accept', accept)).status, 200);
  const topics = (await lan.get(`api/doctor/person-diseases/${id}/topics`)).body.data.data;
  assert.deepEqual(topics, []);
});
