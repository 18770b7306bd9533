/*
 * Checks the pure functions that turn a stored plan into form values, and those into the body that
 * is sent. It also covers how names and codes agree, how doctors are summed up, and when a doctor
 * would lose access to a plan. No screen or request is involved.
 */
import type { CareTeamDoctor, PersonDisease } from '../../../api/records/carePlans';
import {
  doctorsText,
  formOfPlan,
  isOpenTo,
  locksOut,
  named,
  newPlanForm,
  planBodyOf,
} from './records';

/**
 * The default house 301 can be overridden, which lets a test tell whose `clinic_id` ended up in
 * the body.
 */
const doctor = (id: number, clinic_id = 301) => ({ id, name: `Doctor ${id}`, clinic_id });

/**
 * The doctor's house is 305, unlike the plan's 301 and the workspace 302 used below.
 */
const row = (id: number, role: CareTeamDoctor['role']) =>
  ({ doctor_id: id, role, doctor: doctor(id, 305) }) as CareTeamDoctor;

test('a plan without a team or a name goes out as the server knows such plans', () => {
  const body = planBodyOf(newPlanForm(), { person_id: 7 }, 301);
  // The JSON round trip drops undefined keys, as sending does: `diseases_name` vanishes, while the
  // other texts go out as empty strings. Having no main doctor is sent as one empty object, not as
  // an empty list.
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    person_id: 7,
    clinic_id: 301,
    treatment_summary: '',
    contact_name: '',
    contact_phone: '',
    contact_relationship: '',
    diseases_stage: '',
    diseases_current_cure: '',
    diseases_previous_cure: '',
    background_diseases: '',
    main_doctors: [{}],
    follow_doctors: [],
    supporter_doctors: [],
  });
});

test('a plan that is opened and saved keeps its house, its team and what the form does not show', () => {
  const texts = {
    diseases_name: 'Gút',
    diseases_stage: 'a',
    diseases_current_cure: 'b',
    diseases_previous_cure: 'c',
    background_diseases: 'd',
    treatment_summary: 'Insulin',
    contact_name: 'Hùng',
    contact_phone: '0908111222',
    contact_relationship: 'Chồng',
  };
  // Role 1 ends up as main doctor, 2 as supporter and 4 as treating doctor. Doctors 1 and 4 stand
  // apart here but must come out together, in this order.
  const care_team_doctor = [row(1, 4), row(2, 1), row(3, 2), row(4, 4)];
  const plan = {
    ...texts,
    id: 9,
    person_id: 7,
    clinic_id: 301,
    care_team: { care_team_doctor },
  } as PersonDisease;
  // The plan keeps its house 301 although the workspace is 302. The main doctor is sent with his
  // own house 305, the others with the workspace.
  expect(planBodyOf(formOfPlan(plan), plan, 302)).toEqual({
    ...texts,
    person_id: 7,
    clinic_id: 301,
    main_doctors: [{ doctor_id: 2, clinic_id: 305 }],
    follow_doctors: [1, 4].map((doctor_id) => ({ doctor_id, clinic_id: 302 })),
    supporter_doctors: [{ doctor_id: 3, clinic_id: 302 }],
  });
});

test('a code stays only as long as the plan bears its name', () => {
  const code = { code: 'M10', name: 'Gút' };
  // `toBe` asks for the very same code object, not a copy.
  expect(named('Gút', code).disease_class_code).toBe(code);
  expect(named('Gút m', code)).toEqual({ diseases_name: 'Gút m', disease_class_code: undefined });
});

// Two doctors are the last case shown by name; from three on the count and the kind take over.
test.each([
  [0, ''],
  [2, 'Doctor 1, Doctor 2'],
  [3, 'Đã chọn 3 người hỗ trợ'],
])('%i doctors read "%s"', (count, text) => {
  const doctors = [1, 2, 3].slice(0, count).map((id) => doctor(id));
  expect(doctorsText(doctors, 'người hỗ trợ')).toBe(text);
});

// Doctor 1 is the one asked about; the columns after the team are `isNew` and the expected
// `isOut`. An empty team is fine for a new plan but shuts him out of an existing one.
test.each([
  ['the main doctor', { mainDoctor: doctor(1) }, false, false],
  ['a supporter', { mainDoctor: doctor(2), supporter: [doctor(1)] }, false, false],
  ['left out by name', { treatmentDoctor: [doctor(2)] }, true, true],
  ['the author of a plan without a team', {}, true, false],
  ['left out of a plan without a team', {}, false, true],
])('a doctor who is %s', (_, team, isNew, isOut) => {
  // The row's team is laid over an empty form, so roles it doesn't mention stay unfilled.
  const form = { ...newPlanForm(), ...team };
  expect(locksOut(form, 1, isNew)).toBe(isOut);
  // `isOpenTo` judges the sent body of a new plan and must agree with `locksOut`. With no team the
  // body has `main_doctors: [{}]`, which counts as nobody and so as open.
  if (isNew) expect(isOpenTo(1, planBodyOf(form, { person_id: 7 }, 301))).toBe(!isOut);
});
