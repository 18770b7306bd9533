import type { PersonSymptom, SymptomValue } from '../../../api/records/monitoring';
import type { Id } from '../../../api/records/values';
import { typedName } from '../../../utils/typedName';

/** The back end's diary, which is kept by day, as one list; an empty one may come as nothing. */
export const entriesOf = (diary: Record<string, SymptomValue[]> | null) =>
  Object.values(diary ?? {}).flat();

export const textOf = ({ description, person_symptom, frequency }: SymptomValue) =>
  description || person_symptom?.patient_note || frequency || '';

export const nameOf = ({ symptom_name, symptom }: PersonSymptom) => symptom_name || symptom?.name;

/** Whether a symptom has the name that was typed: the patient would be asked for it twice. */
export const isCalled = (name: string | null | undefined, typed: string) =>
  typedName(name ?? '').toLowerCase() === typedName(typed).toLowerCase();

/** What is typed for a symptom that the plan doesn't have yet */
export type NewSymptom = { name: string; note: string };

export type DayAnswer = { hasSymptom: boolean; description: string };

/** What is known of the day that was asked for. */
export const answerOf = ({ person_symptom_value }: PersonSymptom): DayAnswer => {
  const [latest] = person_symptom_value ?? [];
  const hasSymptom = latest?.has_symptom === 1;
  return { hasSymptom, description: (hasSymptom && latest.description) || '' };
};

/** By the symptoms' ids */
export const answersIn = (symptoms: PersonSymptom[]): Record<Id, DayAnswer> =>
  Object.fromEntries(symptoms.map((symptom) => [symptom.id, answerOf(symptom)]));

/** Whether an answer differs from what the back end has */
export const isNews = (symptom: PersonSymptom, { hasSymptom, description }: DayAnswer) => {
  const known = answerOf(symptom);
  return (
    !symptom.person_symptom_value?.length ||
    known.hasSymptom !== hasSymptom ||
    known.description !== description
  );
};
