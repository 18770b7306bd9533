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
  assert.equal((await update(lan)).status, 200);
  assert.equal((await plansOf(lan, 1)).length, 0);
  assert.equal((await plansOf(duc, 0)).length, 1);
  assert.equal((await duc.post(`api/doctor/care-teams/${care_team_id}/reject`)).status, 200);
  assert.equal((await plansOf(duc, 0)).length, 0);
});
