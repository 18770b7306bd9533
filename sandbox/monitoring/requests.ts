import { readablePlan, refuse } from '../carePlans/access.ts';
import { day, HOUR, MINUTE, now } from '../clock.ts';
import { addControl } from '../controls.ts';
import { fromWallTime, wallTime } from '../hospitalClock.ts';
import { ownPatient } from '../patients/access.ts';
import { type Call, envelope, paginator, type Requests } from '../router.ts';
import { dayOf } from './days.ts';
import { medicinesOf } from './medicines.ts';
import {
  addAnswer,
  addSymptom,
  answersOf,
  diaryOf,
  type Symptom,
  symptoms,
  symptomsOf,
} from './symptoms.ts';
import './medicineSamples.ts';
import './samples.ts';
import { addReading, isSign, monitor, readingsOf, settingsOf, statsOf } from './vitalSigns.ts';

const FIRST_DAY = '0000';
const LAST_DAY = '9999';

const readableSymptom = (call: Call, id: number) => {
  const symptom = symptoms.byId(id);
  if (!symptom) throw refuse(404, 'Unknown symptom');
  readablePlan(call, symptom.person_diseases_id);
  return symptom;
};

/** Fewer than a plan has, so that its list shows whether it reads on. */
const SYMPTOMS_A_PAGE = 3;

const listSymptoms = (call: Call) => {
  const { id } = readablePlan(call, call.params.id);
  const from = dayOf(call.query.get('from'));
  const to = dayOf(call.query.get('to'));
  const rows = symptomsOf(id)
    .filter(({ is_monitor }) => call.query.get('is_doctor') === '1' || is_monitor === 1)
    .map((symptom) => ({
      ...symptom,
      person_symptom_value: from && to ? answersOf(symptom.id, from, to) : [],
    }));
  return envelope(paginator(rows, call.query, SYMPTOMS_A_PAGE));
};

const saveSymptom = (call: Call, given: Partial<Symptom>) => {
  const { symptom_name, doctor_note = null } = given;
  const is_monitor: Symptom['is_monitor'] = given.is_monitor === 1 ? 1 : 0;
  const fields = { doctor_note, is_monitor };
  // It keeps its name, under which the patient has answered.
  if (given.id) Object.assign(readableSymptom(call, given.id), fields);
  else if (symptom_name)
    addSymptom(readablePlan(call, given.person_diseases_id), { symptom_name, ...fields });
  else throw refuse(422, 'A symptom needs a name');
};

/** A longer one would push all other signs off the screens of colleagues. */
const NUMBER = /^\d{1,9}(\.\d{1,9})?$/;

const checkedReading = (code: string, given: unknown) => {
  const value = String(given).replaceAll(',', '.').replaceAll(' ', '');
  const numbers = value.split('/');
  const isValid = numbers.length === (code === 'huyet_ap' ? 2 : 1);
  if (!isSign(code) || !isValid || !numbers.every((number) => NUMBER.test(number)))
    throw refuse(422, 'No such value');
  return [code, value] as const;
};

/** Phones' clocks may be off by minutes. What is dated further ahead would hide all that comes till then. */
const checkPast = (moment: Date) => {
  if (!(+moment < +now() + 10 * MINUTE)) throw refuse(422, 'That hasn’t been yet');
};

/**
 * "HH:mm DD-MM-YYYY"; now without it. For an earlier day only the day counts: else a value added now
 * could stand for all that were measured on it. What was sent just before midnight may have come late.
 * What a phone dates ahead counts from now: it would hide the values that are measured next.
 */
const momentOf = (text?: string) => {
  const date = dayOf(text);
  const present = new Date(Math.floor(+now() / MINUTE) * MINUTE);
  const moment = date ? fromWallTime(`${date} ${text?.slice(0, 5)}`) : present;
  checkPast(moment);
  const isOfToday = !date || date >= wallTime(new Date(+now() - HOUR)).slice(0, 10);
  if (!isOfToday) return fromWallTime(date);
  return moment < present ? moment : present;
};

addControl({
  name: 'measure',
  title: 'A patient enters what he has measured, now or on an earlier day',
  fields: { person: '20001', code: 'huyet_ap', value: '152/88', at: '07:00 24-12-2026' },
  run: ({ person, code, value, at }) =>
    addReading(Number(person), ...checkedReading(code, value), momentOf(at)),
});

export const monitoringRequests: Requests = {
  'GET api/doctor/persons/:id/person-medicines': (call) => {
    const { id } = readablePlan(call, call.query.get('person_diseases_id'));
    return envelope(paginator(medicinesOf(id), call.query, 10));
  },

  'GET api/doctor/person-diseases/:id/person-symptoms': listSymptoms,
  'GET api/doctor/person-diseases/:id/person-symptoms-value': (call) =>
    envelope(diaryOf(readablePlan(call, call.params.id).id)),
  'POST api/doctor/person-symptoms': (call) => {
    for (const symptom of call.body.symptoms) saveSymptom(call, symptom);
    return envelope(null);
  },
  'POST api/doctor/person-symptoms-value': (call) => {
    const { person_symptom_id, has_symptom, description, created_at } = call.body;
    const date = dayOf(created_at);
    if (!date) throw refuse(422, 'No such day');
    checkPast(fromWallTime(date));
    const symptom = readableSymptom(call, person_symptom_id);
    addAnswer(symptom, date, {
      has_symptom,
      description,
      doctorId: call.account.doctorId,
    });
    return envelope(null);
  },
  'POST api/doctor/person-diseases/:id/person-symptoms/create': (call) => {
    const { symptom_name, patient_note } = call.body;
    const symptom = addSymptom(readablePlan(call, call.params.id), { symptom_name });
    // With the symptom, it would stand under the patient's name whenever he has it.
    const { doctorId } = call.account;
    addAnswer(symptom, day(now()), { description: patient_note || null, doctorId });
    return envelope(null);
  },

  'GET api/doctor/person-diseases/:id/setting-monitor-survival': (call) =>
    envelope(paginator(settingsOf(readablePlan(call, call.params.id).id), call.query)),
  'POST api/doctor/setting-monitor-survival': (call) => {
    const { person_diseases_id, code, is_monitor } = call.body;
    if (!person_diseases_id || !isSign(code)) throw refuse(422, 'Which sign of which care plan?');
    const { id } = readablePlan(call, person_diseases_id);
    monitor(id, code, is_monitor ? 1 : 0);
    return envelope(null);
  },
  'GET api/doctor/person-stats/:id/get': (call) =>
    envelope(statsOf(ownPatient(call, call.params.id).id)),
  'POST api/doctor/person-stats/:id/update': (call) => {
    const { id: personId } = ownPatient(call, call.params.id);
    const values = (call.body.values as { code: string; value: string; created_at?: string }[]).map(
      ({ code, value, created_at }) =>
        [...checkedReading(code, value), momentOf(created_at)] as const,
    );
    for (const value of values) addReading(personId, ...value);
    return envelope(null);
  },
  'GET api/doctor/person-stats/:id/histories': (call) => {
    const { query } = call;
    const code = query.get('code');
    const from = dayOf(query.get('from')) ?? FIRST_DAY;
    const to = dayOf(query.get('to')) ?? LAST_DAY;
    const rows = readingsOf(ownPatient(call, call.params.id).id)
      .filter((row) => !code || row.code === code)
      .filter(({ created_at }) => created_at.slice(0, 10) >= from && created_at.slice(0, 10) <= to)
      .map(({ personId: _, ...row }) => row);
    return envelope(paginator(rows, query, 10));
  },
};
