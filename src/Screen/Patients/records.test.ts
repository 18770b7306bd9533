/*
 * Checks the rules for patients' records without rendering anything: which mistake a form is
 * blamed for, what is sent for a new patient, and how gender, age and picture are chosen for
 * display.
 */
import { changeLanguage } from '../../i18n/i18n';
import { ageText, checkPatient, genderLabel, newPatientOf, pictureOf } from './records';

/**
 * A valid form, of which each case below changes one field, so the blame can come only from that
 * field.
 */
const form = { name: 'Lý Thị Mơ', gender: 2, phone: '0912345678' } as const;

// Nine digits, a first digit other than 0 and the +84 form share one message. A space among ten
// characters that do begin with 0 gets another.
test.each([
  [{}, undefined],
  [{ name: ' ' }, 'PatientAddScreen.alertPatientName'],
  [{ phone: '' }, 'PatientAddScreen.alertPatientPhone'],
  [{ phone: '091234567' }, 'PatientAddScreen.alertExistPhone'],
  [{ phone: '1912345678' }, 'PatientAddScreen.alertExistPhone'],
  [{ phone: '+84912345678' }, 'PatientAddScreen.alertExistPhone'],
  [{ phone: '0912 34567' }, 'PatientAddScreen.alertPhoneNumber'],
])('a form with %j is blamed for %s', (change, mistake) => {
  expect(checkPatient({ ...form, ...change })).toBe(mistake);
});

test('a birthday goes out as the day on the calendar, or not at all', () => {
  expect(newPatientOf(form, 301)).toEqual({ ...form, identify_card: '', workspace_id: 301 });
  // Months count from 0 in `Date`, so 2 is March and goes out as "03".
  const born = newPatientOf({ ...form, birthday: new Date(1968, 2, 5) }, 301);
  expect(born.birthday).toBe('1968/03/05');
});

test.each([
  [3, 'common.other'],
  [0, undefined],
  [undefined, undefined],
] as const)('gender %s is called %s', (gender, label) => {
  expect(genderLabel(gender)).toBe(label);
});

test('small children are told by months and newborns by days, for whom a dose goes by them', async () => {
  await changeLanguage('vi');
  // Ages depend on today, so the clock is stopped at 5 March 2026. From 20 February that makes 13
  // days, and from 31 December 2 whole months. Born on 6 March 2020, a child is one day short of
  // six years and still told as 71 months; born a day earlier, he is 6 years old. The first four
  // texts must come from the birthday although `age` is given, too.
  jest.useFakeTimers({ now: new Date('2026-03-05T08:00:00+07:00') });
  const texts = [
    '2026-03-05',
    '2026-02-20',
    '2025-12-31T00:00:00Z',
    '2020-03-06',
    '2020-03-05',
  ].map((birthday) => ageText({ birthday, age: 6 }));
  expect(texts).toEqual(['0 ngày tuổi', '13 ngày tuổi', '2 tháng tuổi', '71 tháng tuổi', '6 tuổi']);
  // Without a birthday the stored age is used, and 0 counts as not known.
  expect([ageText({ age: 58 }), ageText({ age: 0 }), ageText({})]).toEqual([
    '58 tuổi',
    undefined,
    undefined,
  ]);
  // A slip at the registration
  expect(ageText({ birthday: '2062-03-05' })).toBeUndefined();
  // Gives the real clock back to the tests that follow.
  jest.useRealTimers();
});

it('shows nobody with the face of whoever holds his family’s account', () => {
  const user = { id: 3001, name: 'Hoa', avatar: 'hoa.png' };
  expect(pictureOf({ user })).toBe('hoa.png');
  // With a `parent_type`, the picture in `user` is the account holder's, so none is better than
  // that one. The person's own `avatar` is still used.
  expect(pictureOf({ user, parent_type: 'Chồng' })).toBeFalsy();
  expect(pictureOf({ user, parent_type: 'Chồng', avatar: 'hung.png' })).toBe('hung.png');
});
