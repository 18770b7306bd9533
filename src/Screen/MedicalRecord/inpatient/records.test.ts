/*
 * Checks the helpers that put inpatient data in words: status codes, the patient line, orders
 * grouped by day, the admission form and bulleted names. The expected texts are Vietnamese
 * literals, so new wording in a helper has to be entered here as well. Input such as codes sent as
 * text, missing fields and markup is fed in, and the finished string is compared.
 */
import { changeLanguage } from '../../../i18n/i18n';
import { wordsOf } from '../records';
import { decodeMaster } from './admission/decodeMaster';
import { ordersByDay } from './orders/records';
import { namesOf, patientText, statusOf } from './records';

it('takes codes that come as text', () => {
  // Both forms become the key '3'. A missing status becomes 'undefined', which is no key, and so
  // gets the finished label.
  expect(statusOf({ status: '3' })).toEqual(statusOf({ status: 3 }));
  expect(statusOf({ status: 3 }).label).toBe('Đang điều trị');
  expect(statusOf({}).label).toBe('Kết thúc điều trị');
});

it('tells a small child’s age in the language of the line around it', async () => {
  await changeLanguage('en');
  // The clock is fixed because the age is counted up to now: from 1 July 2025 to 5 March 2026
  // eight full months have passed.
  jest.useFakeTimers({ now: new Date('2026-03-05T08:00:00+07:00') });
  const person = { name: 'Bảo', gender: 1, birthday: '2025-07-01' };
  expect(patientText({ person } as never)).toBe('Bảo - Nam - 2025 (8 tháng tuổi)');
  jest.useRealTimers();
});

it('makes up no gender for a patient', () => {
  // 2 and '2' meet in `Number`. 0, 3 and undefined, which becomes NaN, have no entry, so the
  // gender goes together with its dash.
  const lines = [2, '2', 0, 3, undefined].map((gender) =>
    patientText({ person: { name: 'Tài', gender } } as never),
  );
  expect(lines).toEqual(['Tài - Nữ', 'Tài - Nữ', 'Tài', 'Tài', 'Tài']);
});

it('puts the orders of a day together, from whichever page they came', () => {
  const order = (id: number, date: string) => ({ id, date }) as never;
  // An order of 4 March stands between the two of 5 March, so grouping neighbours alone would give
  // three groups instead of two.
  const groups = ordersByDay([
    order(1, '2024-03-05 23:59:00'),
    order(2, '2024-03-04 08:00:00'),
    order(3, '2024-03-05 00:00:00'),
  ]);
  expect(groups.map(({ title, orders }) => [title, orders.length])).toEqual([
    ['05/03/2024', 2],
    ['04/03/2024', 1],
  ]);
});

it('puts the codes of the admission form in words', () => {
  const stay = { department: 'Khoa Nội', start_time: '2024-02-06 15:09:00', days: 3 };
  const textOf = decodeMaster({
    inouts: [stay, { ...stay, days: undefined }],
    treatment_days: 0,
    transfer_hospital: 1,
    transfer_to: 'Chợ Rẫy',
    nutritional_option: 0,
    abstinence: 1,
    treat_dept_main_code: 'E11',
  });
  const unknown = '(Chưa có thông tin)';
  expect(textOf('enter_department')).toBe('Khoa Nội • 15 giờ 09 - 6/2/2024 • 3 ngày điều trị');
  expect(textOf('transfer_department')).toBe('Khoa Nội • 15 giờ 09 - 6/2/2024');
  expect(textOf('treatment_days')).toBe(unknown);
  expect(textOf('transfer_hospital')).toBe('Tuyến trên • Chợ Rẫy');
  // Where to is known at least.
  expect(decodeMaster({ transfer_to: 'Chợ Rẫy' })('transfer_hospital')).toBe('Chợ Rẫy');
  expect(textOf('nutritional_option')).toBe('Nhịn ăn • Kiêng: Muối');
  // The name isn't in the data, so the next key is tried.
  expect(textOf('treat_dept_main_name', 'treat_dept_main_code')).toBe('E11');
  expect(textOf()).toBe(unknown);
});

it('lists each thing on its own line, also what has markup or no name', () => {
  const names = namesOf([{ name: 'Kali <b>clorid</b>' }, { name: 'Insulin' }, {} as never]);
  expect(wordsOf(names)).toBe('• Kali clorid\n• Insulin\n• (Không có tên)');
});
