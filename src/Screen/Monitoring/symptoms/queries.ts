import { backEnd } from '../../../api/backEnd';
import { allRows, rowsOf, usePages } from '../../../api/pages';
import type { NewPersonSymptom, PersonSymptom } from '../../../api/records/monitoring';
import type { RequestFailure } from '../../../api/records/reply';
import type { GivenId } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { READ_OFTEN, READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import type { Merge } from '../../../Components/forms/saveChanges';
import { localTime, toServerDay } from '../../../utils/dates';
import { hospitalNow } from '../../../utils/hospitalClock';
import { type Plan, patientOf } from '../plan';
import {
  answerOf,
  type DayAnswer,
  entriesOf,
  isCalled,
  isNews,
  type NewSymptom,
  nameOf,
  textOf,
} from './records';

const keyOf = (planId: GivenId) => ['symptoms', String(planId)];

export const useSymptomDiary = (planId: GivenId) =>
  usePages({
    ...READ_OFTEN,
    queryKey: [...keyOf(planId), 'diary'],
    load: async () => entriesOf(await backEnd().getSymptomHistory(planId, { has_symptom: 1 })),
  });

const allSymptoms = (planId: GivenId) =>
  allRows((page) => backEnd().getPersonSymptom(planId, { is_doctor: 1, page }));

const findSymptom = async (planId: GivenId, name: string) =>
  (await allSymptoms(planId)).find((one) => isCalled(nameOf(one), name));

/** All symptoms of the plan, whether they are monitored or not. */
export const useSymptoms = (planId: GivenId) =>
  usePages({ ...READ_OFTEN, queryKey: [...keyOf(planId), 'all'], load: () => allSymptoms(planId) });

/** The monitored symptoms with the answers of a day, which the back end takes in several forms. */
export const useDayAnswers = (planId: GivenId, day: Date, dayFormat: string) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: [...keyOf(planId), 'answers', toServerDay(day)],
    queryFn: async () => {
      const period = localTime(day).format(dayFormat);
      const query = { limit: 500, person_diseases_id: planId, from: period, to: period };
      return rowsOf(await backEnd().getPersonSymptomValue(planId, query));
    },
  });

/** Makes a change and reads anew what is shown of the plan's symptoms. */
const change = (planId: GivenId, run: () => Promise<unknown>) =>
  thenReload(run(), () => reload(keyOf(planId)));

const saveAnswer = (
  person_id: GivenId,
  day: Date,
  { id, symptom_cate_id }: PersonSymptom,
  { hasSymptom, description }: DayAnswer,
) =>
  backEnd().updateSymptom({
    symptom_cate_id: symptom_cate_id ?? null,
    person_id,
    value: null,
    person_symptom_id: id,
    description,
    has_symptom: hasSymptom ? 1 : 0,
    created_at: localTime(day).format('DD/MM/YYYY'),
  });

/** What the diary has of a symptom on that day, and from whom */
const entryOf = async (planId: GivenId, day: Date, name: string) => {
  const diary = entriesOf(await backEnd().getSymptomHistory(planId, { has_symptom: 1 }));
  return diary.find(
    ({ created_at, person_symptom }) =>
      toServerDay(created_at) === toServerDay(day) && isCalled(person_symptom?.symptom_name, name),
  );
};

/**
 * Saves only changed answers: sending one again would overwrite who gave it, and when. A symptom
 * that nobody has answered for counts as absent.
 */
export const saveAnswers = (
  plan: Plan,
  day: Date,
  symptoms: PersonSymptom[],
  answers: Record<number, DayAnswer>,
) =>
  change(plan.planId, async () => {
    const personId = await patientOf(plan);
    const failures: unknown[] = [];
    for (const symptom of symptoms) {
      const answer = answers[symptom.id] ?? answerOf(symptom);
      if (!isNews(symptom, answer)) continue;
      try {
        await saveAnswer(personId, day, symptom, answer);
      } catch (failure) {
        failures.push(failure);
        // The server can't be reached, so don't try the others.
        if (!(failure as RequestFailure).response) break;
      }
    }
    if (failures.length > 0) throw failures[0];
  });

/**
 * Adds a symptom with its answer for a day. The back end itself records a new symptom for today. It has
 * one answer for each day: what the patient or a doctor has noted before would give way unasked.
 */
export const addOtherSymptom = (plan: Plan, day: Date) => {
  const { planId } = plan;

  const add = async ({ name: symptom_name }: NewSymptom, merge: Merge<NewSymptom>) => {
    let symptom = await findSymptom(planId, symptom_name);
    const known = symptom && (await entryOf(planId, day, symptom_name));
    const present = { name: known ? symptom_name : '', note: known ? textOf(known) : '' };
    const note = (await merge(present)).note.trim();
    if (!symptom && toServerDay(day) === toServerDay(hospitalNow()))
      return backEnd().addNewSymtom(planId, { symptom_name, patient_note: note });
    if (!symptom) {
      await addMonitored(plan, symptom_name);
      symptom = await findSymptom(planId, symptom_name);
    }
    if (!symptom) throw new Error('The back end has lost a new symptom');
    const answer = { hasSymptom: true, description: note };
    return saveAnswer(await patientOf(plan), day, symptom, answer);
  };

  return (...given: Parameters<typeof add>) => change(planId, () => add(...given));
};

const addMonitored = async (plan: Plan, symptom_name: string, note = '') => {
  const symptom: NewPersonSymptom = {
    doctor_note: note || null,
    is_monitor: 1,
    person_diseases_id: plan.planId,
    person_id: await patientOf(plan),
    symptom_name,
  };
  await backEnd().updatePersonSymptom({ symptoms: [symptom] });
};

/**
 * Adds a monitored symptom. If the plan already has it, monitoring is switched on again: perhaps
 * only the answer to the first try was lost. A colleague may have written another note on it.
 */
export const addMonitoredSymptom = (plan: Plan, { name }: NewSymptom, merge: Merge<NewSymptom>) =>
  change(plan.planId, async () => {
    const known = await findSymptom(plan.planId, name);
    const present = { name: known ? name : '', note: known?.doctor_note ?? '' };
    const { note } = await merge(present);
    if (!known) return addMonitored(plan, name, note.trim());
    const doctor_note = note.trim() || null;
    return backEnd().updatePersonSymptom({ symptoms: [{ ...known, doctor_note, is_monitor: 1 }] });
  });

/**
 * The back end only takes complete records, so load the symptom first: a colleague may have changed
 * its note.
 */
export const monitorSymptom = (planId: GivenId, symptom: PersonSymptom, is_monitor: 0 | 1) =>
  change(planId, async () => {
    const latest = (await allSymptoms(planId)).find(({ id }) => id === symptom.id) ?? symptom;
    await backEnd().updatePersonSymptom({ symptoms: [{ ...latest, is_monitor }] });
  });
