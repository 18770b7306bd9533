/*
 * Checks the pure helpers of `./records` with fixed inputs: the next day of a meeting, the order
 * of cases, the plain text of a diagnosis and the line about a patient. The last group also
 * switches the app's language, which stays switched afterwards.
 */
import type { MdtCase } from '../../api/records/mdtRooms';
import { changeLanguage, translate } from '../../i18n/i18n';
import { localTime } from '../../utils/dates';
import {
  DISCUSSED,
  discussedFirst,
  nextMeetingDay,
  patientText,
  plainDiagnosisOf,
} from './records';

// 2024-01-01 is a Monday. From Tuesday the 16th, (1 - 2 + 7) % 7 = 6 days lead to Monday the 22nd.
test.each([
  ['weekly, on its own day', 2, '2024-01-01', '2024-01-15', '2024-01-15'],
  ['weekly, the day before', 2, '2024-01-01', '2024-01-14', '2024-01-15'],
  ['weekly, the day after', 2, '2024-01-01', '2024-01-16', '2024-01-22'],
  ['daily', 1, '2024-01-01', '2024-01-16', '2024-01-16'],
  ['weekly, before the first', 2, '2024-02-05', '2024-01-16', '2024-02-05'],
  ['daily, before the first', 1, '2024-02-05', '2024-01-16', '2024-02-05'],
  ['once', 0, '2024-03-09', '2024-01-16', '2024-03-09'],
  ['without a day', 0, undefined, '2024-01-16', '2024-01-16'],
] as const)('the next meeting of a room: %s', (_, repeat_type, date, today, next) => {
  // The late hour shows that only the day counts: at 21:30 on the 15th, the next meeting is still
  // on the 15th.
  const day = nextMeetingDay({ repeat_type, date }, localTime(`${today} 21:30`));
  expect(day.format('YYYY-MM-DD')).toBe(next);
});

test('the case under discussion comes first, the others stay in their order', () => {
  // Each id is the case's index, so the result also shows that cases which aren't under discussion
  // keep their order.
  const cases = [0, 2, DISCUSSED, 0].map((status, id) => ({ id, status }) as MdtCase);
  expect(discussedFirst(cases).map(({ id }) => id)).toEqual([2, 0, 1, 3]);
});

test.each(['<p>K&nbsp;&lt;&nbsp;3,5&nbsp;mmol/L</p><p>Suy giáp</p>', 'K < 3,5 mmol/L\nSuy giáp'])(
  'the diagnosis %j reads as it was written',
  (patient_diagnostic) => {
    expect(plainDiagnosisOf({ patient_diagnostic } as MdtCase)).toBe('K < 3,5 mmol/L\nSuy giáp');
  },
);

test.each([
  ['vi', 'Hoa (Nữ - 58 tuổi)'],
  ['en', 'Hoa (Female - 58 years old)'],
  ['fr', 'Hoa (Femme - 58 ans)'],
] as const)('a patient’s age reads well in %s', async (language, text) => {
  await changeLanguage(language);
  // Counted back from the current year, so that the expected 58 holds in whatever year the test
  // runs.
  const patient_birthday = `${new Date().getFullYear() - 58}-01-01`;
  const patient = { patient_name: 'Hoa', patient_gender: 2, patient_birthday } as MdtCase;
  expect(patientText(patient, translate)).toBe(text);
});
