import type { PersonSymptom, SymptomValue } from '../../src/api/records/monitoring.ts';
import { planById } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { at, day } from '../clock.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { personById } from '../patients/persons.ts';

export type Symptom = Omit<PersonSymptom, 'person_symptom_value'>;

type Answer = Pick<SymptomValue, 'id' | 'has_symptom' | 'description' | 'frequency' | 'person'> & {
  symptomId: number;
  /** "YYYY-MM-DD" */
  day: string;
  writtenAt: Date;
};

const symptoms: Symptom[] = [];
let answers: Answer[] = [];
let answerCount = 0;

export const symptomById = (id: number) => symptoms.find((symptom) => symptom.id === id);

export const symptomsOf = (planId: number) =>
  symptoms.filter(({ person_diseases_id }) => person_diseases_id === planId);

export const addSymptom = (planId: number, rest: Partial<Symptom>) => {
  const symptom: Symptom = {
    symptom_name: null,
    symptom: null,
    symptom_cate_id: null,
    patient_note: null,
    doctor_note: null,
    is_monitor: 1,
    ...rest,
    id: 8201 + symptoms.length,
    person_diseases_id: planId,
    person_id: planById(planId)?.personId ?? 0,
  };
  symptoms.push(symptom);
  return symptom;
};

type Given = Partial<Omit<Answer, 'id' | 'symptomId' | 'day'>>;

/** One answer for a symptom and day: another one takes its place. */
export const addAnswer = (symptom: Symptom, date: string, given: Given) => {
  const person = personById(symptom.person_id);
  answers = answers.filter((one) => one.symptomId !== symptom.id || one.day !== date);
  answers.push({
    id: 82_001 + answerCount++,
    symptomId: symptom.id,
    day: date,
    has_symptom: 1,
    description: null,
    frequency: null,
    person: { name: person?.name ?? '', avatar: person?.avatar ?? null },
    writtenAt: new Date(),
    ...given,
  });
};

const latestFirst = (a: Answer, b: Answer) =>
  b.day.localeCompare(a.day) || b.writtenAt.getTime() - a.writtenAt.getTime() || b.id - a.id;

export const answersOf = (symptomId: number, from: string, to: string) =>
  answers
    .filter((one) => one.symptomId === symptomId && one.day >= from && one.day <= to)
    .sort(latestFirst)
    .map(({ has_symptom, description }) => ({ has_symptom, description }));

/** What the patient had, by day, the latest first. */
export const diaryOf = (planId: number) => {
  const days: Record<string, SymptomValue[]> = {};
  for (const answer of answers.filter(({ has_symptom }) => has_symptom).sort(latestFirst)) {
    const { symptomId, day: date, writtenAt, ...value } = answer;
    const symptom = symptomById(symptomId);
    if (symptom?.person_diseases_id !== planId) continue;
    days[date] ??= [];
    days[date].push({
      ...value,
      person_symptom: {
        symptom_name: symptom.symptom_name ?? symptom.symptom?.name ?? '',
        patient_note: symptom.patient_note,
      },
      created_at: `${date}T00:00:00`,
      updated_at: writtenAt.toISOString(),
    });
  }
  return days;
};

const { person_diseases_id: diabetes } = noticeTargets.carePlan;

const dizzy = addSymptom(diabetes, {
  symptom_name: 'Chóng mặt',
  symptom_cate_id: 11,
  doctor_note: 'Đo đường huyết ngay khi chóng mặt.',
});
const numb = addSymptom(diabetes, {
  symptom: { name: 'Tê bì bàn chân' },
  symptom_cate_id: 12,
  patient_note: 'Tê nhiều về đêm, đi lại thì đỡ.',
});
const thirsty = addSymptom(diabetes, {
  symptom_name: 'Khát nước nhiều',
  doctor_note: 'Ghi lại lượng nước uống trong ngày.',
});
const unnamed = addSymptom(diabetes, {});
addSymptom(diabetes, { symptom_name: 'Mờ mắt', doctor_note: 'Khám mắt mỗi năm.', is_monitor: 0 });
addSymptom(diabetes, { symptom_name: 'Vã mồ hôi', is_monitor: null });
const headache = addSymptom(diabetes + 1, { symptom_name: 'Đau đầu', doctor_note: 'Đo huyết áp.' });

const husband = { name: 'Phạm Văn Hùng', avatar: null };
const add = (symptom: Symptom, ago: number, time: string, given: Given = {}) =>
  addAnswer(symptom, day(at(-ago)), { writtenAt: at(-ago, time), ...given });

add(dizzy, 0, '00:05', { description: 'Chóng mặt khi đứng dậy, ngồi nghỉ 5 phút thì hết.' });
add(thirsty, 0, '00:05', { has_symptom: 0 });
add(dizzy, 1, '20:15', { has_symptom: 0 });
add(thirsty, 1, '20:15', { description: 'Uống gần 3 lít nước, đi tiểu đêm 3 lần.' });
add(numb, 3, '21:40');
add(dizzy, 3, '09:20', { description: 'Hoa mắt trước bữa trưa.', person: husband });
add(thirsty, 6, '19:05', { frequency: '3 lần trong ngày' });
add(unnamed, 9, '18:30');
add(numb, 12, '22:10', { description: 'Tê cả hai bàn chân, mất ngủ.' });
add(dizzy, 17, '07:45', { description: 'Run tay, vã mồ hôi, đường huyết 3,9.', person: husband });
add(thirsty, 24, '20:00', { description: 'Khát nhiều sau bữa tiệc cưới.' });
add(numb, 33, '21:00');
add(headache, 2, '06:50', { description: 'Đau sau gáy khi ngủ dậy.' });
