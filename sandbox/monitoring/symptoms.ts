import type { PersonSymptom, SymptomValue } from '../../src/api/records/monitoring.ts';
import type { PlanRecord } from '../carePlans/plans.ts';
import { now } from '../clock.ts';
import { doctorById } from '../doctors/accounts.ts';
import { persons } from '../patients/persons.ts';
import { Table } from '../Table.ts';

export type Symptom = Omit<PersonSymptom, 'person_symptom_value'>;

type Answer = Pick<SymptomValue, 'id' | 'has_symptom' | 'description' | 'frequency' | 'person'> & {
  symptomId: number;
  /** Who has written it down; the patient's side without one */
  doctorId?: number;
  /** "YYYY-MM-DD" */
  day: string;
  writtenAt: Date;
};

export const symptoms = new Table<Symptom>(8201);
const answers = new Table<Answer>(82_001);

export const symptomsOf = (planId: number) =>
  symptoms.rows.filter(({ person_diseases_id }) => person_diseases_id === planId);

export const addSymptom = ({ id, personId }: PlanRecord, rest: Partial<Symptom>) =>
  symptoms.add({
    symptom_name: null,
    symptom: null,
    symptom_cate_id: null,
    patient_note: null,
    doctor_note: null,
    is_monitor: 1,
    ...rest,
    person_diseases_id: id,
    person_id: personId,
  });

export type Given = Partial<Omit<Answer, 'id' | 'symptomId' | 'day'>>;

/** A symptom has one answer for each day: the next one takes its place, whoever gives it. */
export const addAnswer = (symptom: Symptom, date: string, given: Given) => {
  const person = persons.byId(symptom.person_id);
  const former = answers.rows.find((one) => one.symptomId === symptom.id && one.day === date);
  if (former) answers.remove(former);
  answers.add({
    symptomId: symptom.id,
    day: date,
    has_symptom: 1,
    description: null,
    frequency: null,
    person: { name: person?.name ?? '', avatar: person?.avatar ?? null },
    writtenAt: now(),
    ...given,
  });
};

const latestFirst = (a: Answer, b: Answer) =>
  b.day.localeCompare(a.day) || b.writtenAt.getTime() - a.writtenAt.getTime() || b.id - a.id;

export const answersOf = (symptomId: number, from: string, to: string) =>
  answers.rows
    .filter((one) => one.symptomId === symptomId && one.day >= from && one.day <= to)
    .sort(latestFirst)
    .map(({ has_symptom, description }) => ({ has_symptom, description }));

/** What the patient had, by day, the latest first. */
export const diaryOf = (planId: number) => {
  const days: Record<string, SymptomValue[]> = {};
  for (const answer of answers.rows.sort(latestFirst)) {
    const { symptomId, doctorId, day: date, writtenAt, ...value } = answer;
    const symptom = symptoms.byId(symptomId);
    if (!value.has_symptom || symptom?.person_diseases_id !== planId) continue;
    const doctor = doctorId && doctorById(doctorId);
    days[date] ??= [];
    days[date].push({
      ...value,
      // What a doctor writes down isn't the patient's own word.
      ...(doctor && { person: { name: doctor.name, avatar: doctor.avatar } }),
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
