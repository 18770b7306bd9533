import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  PersonStat,
  PersonSymptom,
  StatHistory,
  SymptomValue,
  VitalSignSetting,
} from '../../src/api/records/monitoring.ts';
import { wallTime } from '../hospitalClock.ts';
import { testServer } from '../testServer.ts';

const { signIn } = testServer();

const STATS = 'api/doctor/person-stats/20001';

test('a value measured earlier joins the history and leaves the latest one', async () => {
  const { get, post } = await signIn();
  const save = (code: string, value: string, created_at?: string) =>
    post(`${STATS}/update`, { values: [{ code, value, created_at }] });
  const latest = async (sign = 'weight') =>
    (await get(`${STATS}/get`)).body.data.find(({ code }: PersonStat) => code === sign).value;

  assert.equal((await save('weight', '62,5')).status, 200);
  assert.equal(await latest(), '62.5');
  await save('weight', '70', '00:00 05-03-2020');
  assert.equal(await latest(), '62.5');
  const { body } = await get(`${STATS}/histories?code=weight&from=05-03-2020&to=05-03-2020`);
  assert.deepEqual(
    body.data.data.map((row: StatHistory) => [row.value, row.created_at]),
    [['70', '2020-03-05T00:00:00']],
  );
  await save('weight', '90', '23:59 05-03-2020');
  const added = await get(`${STATS}/histories?code=weight&from=05-03-2020&to=05-03-2020`);
  assert.deepEqual(
    added.body.data.data.map(({ created_at }: StatHistory) => created_at),
    ['2020-03-05T00:00:00', '2020-03-05T00:00:00'],
    'it stands for all that were measured on that day',
  );
  const sentIn = (minutes: number, height = '160') => {
    const [day = '', time] = wallTime(new Date(Date.now() + minutes * 60_000)).split('T');
    return save('height', height, `${time?.slice(0, 5)} ${day.split('-').reverse().join('-')}`);
  };
  assert.deepEqual([(await sentIn(3)).status, (await sentIn(20)).status], [200, 422]);
  await sentIn(0, '161');
  assert.equal(await latest('height'), '161', 'a fast clock hides nothing that comes after it');
  for (const [code, value] of [
    ['weight', 'nhiều'],
    ['huyet_ap', '120'],
    ['mood', '5'],
    ['glucose', '9'.repeat(1000)],
  ] as const)
    assert.equal((await save(code, value)).status, 422);
});

test('a second answer of a day replaces the first, however the day is written', async () => {
  const { get, post } = await signIn();
  const path = 'api/doctor/person-diseases/7001/person-symptoms';
  const answersOn = async (day: string) =>
    (await get(`${path}?from=${day}&to=${day}`)).body.data.data[0].person_symptom_value;
  const [{ id }] = (await get(path)).body.data.data;
  const answer = (description: string, created_at: string) =>
    post('api/doctor/person-symptoms-value', {
      person_symptom_id: id,
      has_symptom: 1,
      description,
      created_at,
    });
  for (const description of ['một', 'hai']) await answer(description, '05/03/2020');
  const ahead = `05/03/${new Date().getFullYear() + 1}`;
  assert.equal((await answer('ba', ahead)).status, 422, 'it would stand first for ever');
  for (const day of ['00:00 2020-03-05', '08:30 05-03-2020'])
    assert.deepEqual(await answersOn(day), [{ has_symptom: 1, description: 'hai' }]);
});

test('a symptom has one answer for each day, the patient’s or a doctor’s', async () => {
  const [doctor, colleague] = [await signIn(), await signIn('duc.tran')];
  const plan = 'api/doctor/person-diseases/7001';
  const days = async (): Promise<Record<string, SymptomValue[]>> =>
    (await doctor.get(`${plan}/person-symptoms-value?has_symptom=1`)).body.data;
  const [today] = Object.keys(await days());
  const diary = async () => {
    const entries = Object.values(await days()).flat();
    return entries.map(({ description, person, person_symptom }) =>
      [person_symptom?.symptom_name, person?.name, description].join(': '),
    );
  };
  const before = await diary();
  const DIZZY = 'Chóng mặt: Nguyễn Thị Hoa: Chóng mặt khi đứng dậy, ngồi nghỉ 5 phút thì hết.';
  assert.ok(before.includes(DIZZY));
  const symptoms: PersonSymptom[] = (await colleague.get(`${plan}/person-symptoms?limit=99`)).body
    .data.data;
  const dizzy = symptoms.find(({ symptom_name }) => symptom_name === 'Chóng mặt');
  const answer = (has_symptom: 0 | 1, description = '') =>
    colleague.post('api/doctor/person-symptoms-value', {
      person_symptom_id: dizzy?.id,
      has_symptom,
      description,
      created_at: today,
    });
  await colleague.post('api/doctor/person-symptoms', {
    symptoms: [{ ...dizzy, symptom_name: 'Khỏe' }],
  });
  assert.equal((await answer(1, 'Đã đỡ')).status, 200);
  before.splice(before.indexOf(DIZZY), 1);
  assert.deepEqual(await diary(), ['Chóng mặt: Trần Anh Đức: Đã đỡ', ...before]);
  await answer(0);
  assert.deepEqual(await diary(), before);

  const order = { ...dizzy, doctor_note: 'Không cần đo đường huyết.', is_monitor: 2 };
  await colleague.post('api/doctor/person-symptoms', { symptoms: [order] });
  const [noted] = (await doctor.get(`${plan}/person-symptoms?is_doctor=1`)).body.data.data;
  assert.deepEqual([noted.doctor_note, noted.is_monitor], [order.doctor_note, 0]);

  const pain = { symptom_name: 'Đau ngực', patient_note: 'Nhẹ thôi' };
  await colleague.post(`${plan}/person-symptoms/create`, pain);
  assert.deepEqual(await diary(), ['Đau ngực: Trần Anh Đức: Nhẹ thôi', ...before]);
});

test('a vital sign that one doctor switches off is off for his colleagues', async () => {
  const [doctor, colleague] = [await signIn(), await signIn('duc.tran')];
  const off = { person_diseases_id: 7001, code: 'glucose', is_monitor: 0 };
  await colleague.post('api/doctor/setting-monitor-survival', off);
  const path = 'api/doctor/person-diseases/7001/setting-monitor-survival?limit=99';
  const settings: VitalSignSetting[] = (await doctor.get(path)).body.data.data;
  assert.equal(settings.find(({ code }) => code === off.code)?.is_monitor, 0);
});
