import { isUnread, planTitle } from './records';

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

test('a plan without a summary has no trailing comma', () => {
  expect(planTitle({ diseases_name: 'Suy tim', treatment_summary: '' })).toBe('Suy tim');
  expect(planTitle({ diseases_name: 'Suy tim', treatment_summary: 'độ II' })).toBe(
    'Suy tim, độ II',
  );
});
