import { genderLabel, mistakeIn, newPatientOf } from './records';

const form = { name: 'Lý Thị Mơ', gender: 2, phone: '0912345678' } as const;

test.each([
  [{}, undefined],
  [{ name: '' }, 'PatientAddScreen.alertPatientName'],
  [{ phone: '' }, 'PatientAddScreen.alertPatientPhone'],
  [{ phone: '091234567' }, 'PatientAddScreen.alertExistPhone'],
  [{ phone: '1912345678' }, 'PatientAddScreen.alertExistPhone'],
  [{ phone: '+84912345678' }, 'PatientAddScreen.alertExistPhone'],
  [{ phone: '0912 34567' }, 'PatientAddScreen.alertPhoneNumber'],
])('a form with %j is blamed for %s', (change, mistake) => {
  expect(mistakeIn({ ...form, ...change })).toBe(mistake);
});

test('a birthday goes out as the day on the calendar, or not at all', () => {
  expect(newPatientOf(form, 301)).toEqual({ ...form, identify_card: '', workspace_id: 301 });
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
