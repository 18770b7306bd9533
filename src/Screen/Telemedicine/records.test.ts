/*
 * Checks the pure functions of the records: clock, grouping, headings, team place and the right to
 * join a call. Most cases use fixed dates; those for joining reckon from the present moment. The
 * language cases switch the language of the whole app and leave it at French, which later tests
 * don't notice because they compare digits and states only.
 */
import type { Appointment, UpcomingAppointment } from '../../api/records/appointments';
import type { CareTeamDoctor } from '../../api/records/carePlans';
import { changeLanguage } from '../../i18n/i18n';
import { localTime, toServerTime } from '../../utils/dates';
import { careTeamState, dayText, groupByDay, mayJoinCall, startOf, timeText } from './records';

describe('the clock of upcoming appointments', () => {
  // 03:00 at +07:00 is 20:00 UTC on the day before, hence 04/03. Values without a zone keep their
  // written hour.
  test.each([
    ['an evening keeps its day', { time: '2026-03-05T22:00:00Z' }, '22:00 05/03/2026'],
    ['so does an early morning', { time: '2026-03-05T00:30:00Z' }, '00:30 05/03/2026'],
    ['another zone counts', { time: '2026-03-05T03:00:00+07:00' }, '20:00 04/03/2026'],
    ['a start is taken as written', { start_time: '2026-03-05 09:30:00' }, '09:30 05/03/2026'],
    ['and so is a day', { time: '', date: '2026-03-05 00:00:00' }, '00:00 05/03/2026'],
    ['nothing is nothing', {}, undefined],
  ])('%s', (_, times, shown) => {
    expect(startOf(times)?.format('HH:mm DD/MM/YYYY')).toBe(shown);
  });
});

test('a day is one group, at the place of its first appointment', () => {
  const at = (id: number, time: string) => ({ id, time }) as UpcomingAppointment;
  // Appointments 1 and 3 share a day though 2 stands between them. The fourth has no start at all
  // and lands in the group named ''.
  const groups = groupByDay([
    at(1, '2026-03-06T09:00:00Z'),
    at(2, '2026-03-05T09:00:00Z'),
    at(3, '2026-03-06T22:00:00Z'),
    at(4, ''),
  ]);
  expect(groups.map(({ name, value }) => [name, value.map(({ id }) => id)])).toEqual([
    ['06/03/2026', [1, 3]],
    ['05/03/2026', [2]],
    ['', [4]],
  ]);
});

test.each([
  ['vi', '05/03 Thứ năm'],
  ['en', '05/03 Thursday'],
  ['fr', '05/03 Jeudi'],
] as const)('in %s a day is headed %s', async (language, title) => {
  // Must finish first, as dayText takes the weekday from the current language.
  await changeLanguage(language);
  expect(dayText('05/03/2026')).toBe(title);
});

test.each([
  [{ start_time: '2026-03-05 09:05:00', date: '2026-03-05 00:00:00' }, '09:05 - 05/03/2026'],
  [{ start_time: '', date: '2026-03-05 00:00:00' }, '05/03/2026'],
  [{}, '--/-- --/--/----'],
])('%o reads %s on its own screen', (times, line) => {
  expect(timeText(times)).toBe(line);
});

test('the first row of the doctor decides his place in the care team', () => {
  const row = (doctor_id: number, is_accepted: number) =>
    ({ doctor_id, is_accepted }) as CareTeamDoctor;
  // Doctor 1 has two rows, accepted and then not; the first one makes him JOINED. Doctor 3 has
  // none.
  const team = { care_team_doctor: [row(1, 1), row(2, 0), row(1, 0)] };
  expect([1, 2, 3].map((id) => careTeamState(team, id))).toEqual([
    'JOINED',
    'UNJOINED',
    'NOT_IN_CARETEAM',
  ]);
  expect(careTeamState(null, 1)).toBe('NOT_IN_CARETEAM');
});

const DOCTOR = 501;
/**
 * Counted back from now, so that 23 hours stay inside the one-day limit and 48 outside it,
 * whenever the tests run.
 */
const hoursAgo = (hours: number) => toServerTime(localTime().subtract(hours, 'hour'));
const room = { token: 'open', doctor_id: DOCTOR };

test.each([
  ['today', {}, true],
  ['23 hours ago', { appt_time: hoursAgo(23) }, true],
  ['two days ago', { appt_time: hoursAgo(48) }, false],
  ['at no known time', { appt_time: null }, true],
  ['not confirmed yet', { status: 1 }, false],
  ['without a room', { room_call: null }, false],
  ['whose room isn’t open', { room_call: { ...room, token: null } }, false],
  ['of a colleague', { room_call: { ...room, doctor_id: 502 } }, false],
])('the doctor may join the call of an appointment %s: %#', (_, changes, expected) => {
  // `changes` is spread last, so each case replaces one field of an appointment that may otherwise
  // be joined.
  const visit = { room_call: room, status: 2, appt_time: hoursAgo(0), ...changes };
  expect(mayJoinCall(visit as Appointment, DOCTOR)).toBe(expected);
});
