/*
 * Checks how plans and documents are worded and when a plan counts as unread. The wording tests
 * pass the real `translate`, so they compare whole Vietnamese sentences and also fail when a
 * translation changes.
 */
import { translate } from '../../i18n/i18n';
import { isUnread, planTitle, uploaderText } from './records';

/**
 * All flags down: each case below raises a single one, so that its result can come from that flag
 * alone.
 */
const sign = { id: 1, health_flag: 0, diary_flag: 0, document_flag: 0 } as const;

test.each([
  ['never opened', { doctor_read: null }, true],
  ['opened, no signs', { doctor_read: 1 as const }, false],
  [
    'a new diary entry',
    { doctor_read: 1 as const, sign: { ...sign, diary_flag: 1 as const } },
    true,
  ],
  [
    'only a new document',
    { doctor_read: 1 as const, sign: { ...sign, document_flag: 1 as const } },
    false,
  ],
])('a plan with %s', (_, plan, unread) => {
  expect(isUnread(plan)).toBe(unread);
});

// No person is given here, so no age stands in front. With both parts empty, the title falls back
// to the text for missing information.
test.each([
  ['Suy tim', '', 'Suy tim'],
  ['Suy tim', 'độ II', 'Suy tim, độ II'],
  ['', 'độ II', 'độ II'],
  ['', '', 'Chưa cập nhật'],
])(
  'a plan named "%s" with the summary "%s" reads "%s"',
  (diseases_name, treatment_summary, title) => {
    expect(planTitle({ diseases_name, treatment_summary }, translate)).toBe(title);
  },
);

test('a patient who calls himself like his doctor uploads nothing in the doctor’s name', () => {
  const name = 'Trần Anh Đức';
  // The doctor's name comes first and bare, while a patient's always carries the prefix.
  expect(uploaderText({ doctor: { name }, person: { name: 'Hoa' } }, translate)).toBe(name);
  expect(uploaderText({ doctor: null, person: { name } }, translate)).toBe(`Bệnh nhân: ${name}`);
  expect(uploaderText({}, translate)).toBeUndefined();
});

test('patients of the same name are told apart by their age', () => {
  const plan = { diseases_name: 'Gout', treatment_summary: '', person: { age: 58 } };
  expect(planTitle(plan, translate)).toBe('58 tuổi • Gout');
});
