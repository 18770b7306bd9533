/*
 * Fills the sandbox with lab results and studies when it is imported. The helper for results gives
 * a row its defaults, which a call can override: the diabetes plan, eight in the morning and a
 * fixed author. The 25 results of that plan outnumber the page size of 10, so its list has more
 * than one page.
 */
import type { PersonTestValue } from '../../src/api/records/monitoring.ts';
import { diabetesPlan, pressurePlan } from '../carePlans/samples.ts';
import { at } from '../clock.ts';
import { chestXray, paperPhotoOf } from '../papers/drawings.ts';
import { addFile, type Content, secretPath } from '../storage.ts';
import { addStudy } from './imaging.ts';
import { addTestResult, type TestResult } from './results.ts';

/**
 * The thresholds come last because a value may lack one or both. To give just the upper one,
 * `from` has to be written as undefined, as for LDL-cholesterol.
 */
type Value = [
  name: string,
  value: number | string | null,
  unit: string,
  from?: number,
  to?: number,
];

/**
 * A missing threshold becomes null; `??` keeps a threshold of 0, which `||` would lose.
 */
const valuesOf = (rows: Value[]): PersonTestValue[] =>
  rows.map(([test_name, test_value, test_unit, from, to]) => ({
    test_name,
    test_value,
    test_unit,
    lower_threshold: from ?? null,
    upper_threshold: to ?? null,
  }));

const test = (
  daysAgo: number,
  name: string | null,
  rest: Partial<TestResult>,
  plan = diabetesPlan,
) =>
  addTestResult(plan.id, name, {
    created_at: at(-daysAgo, '08:00').toISOString(),
    created_by: { name: 'Trần Anh Đức' },
    ...rest,
  });

const picture = (name: string, content: Content) =>
  addFile(secretPath('test-results', `${name}.png`), content);

test(1, 'Sinh hóa máu', {
  values: valuesOf([
    ['Glucose lúc đói', 9.4, 'mmol/L', 3.9, 6.4],
    ['HbA1c', 8.1, '%', 4, 6],
    ['Kali', 3.3, 'mmol/L', 3.5, 5.1],
    ['Natri', 139, 'mmol/L', 135, 145],
    ['Creatinin', 74, 'µmol/L', 44, 80],
    ['LDL-cholesterol', 2.4, 'mmol/L', undefined, 2.6],
    ['eGFR', 82, 'mL/phút', 60],
    ['HBsAg', 'Âm tính', ''],
    ['Ferritin', 118, 'ng/mL'],
  ]),
  person_exploration: [
    {
      exploration_name: 'Siêu âm bụng',
      exploration_desc: '<p><b>Gan nhiễm mỡ độ I</b>, đường mật không giãn, sỏi < 5 mm.</p>',
      exploration_result: '<p>Theo dõi sau 6 tháng</p>',
    },
    {
      exploration_name: 'Đạm niệu',
      exploration_desc: 'Mẫu nước tiểu buổi sáng',
      exploration_result: '42 mg/L',
      test_value: 42,
      lower_threshold: 0,
      upper_threshold: 20,
    },
  ],
  document: [
    {
      link: picture(
        'phieu-sinh-hoa',
        paperPhotoOf('SINH HÓA MÁU', 'Nguyễn Thị Hoa', 'Glucose 9,4', 'HbA1c 8,1 %', 'Kali 3,3'),
      ),
      content: 'Phiếu kết quả',
      created_at: at(-1, '08:20').toISOString(),
    },
    { link: picture('x-quang', chestXray), content: null, created_at: null },
  ],
});
test(3, 'Nội soi dạ dày', { pac: { status: 'failed' } });
// The explicit null replaces the author that `test` would fill in.
test(9, null, { created_by: null, values: valuesOf([['Glucose mao mạch', 11.2, 'mmol/L']]) });
test(15, 'X-quang ngực', {
  document: [
    {
      link: 'test-results/x-quang.png',
      content: 'Tư thế thẳng',
      created_at: at(-15, '08:00').toISOString(),
    },
  ],
});
for (let month = 1; month <= 21; month += 1) {
  // Stays between 7.0 and 8.5 and varies without chance: month 1 gives 7 + 7 / 10 = 7.7, month 2
  // gives 8.4, month 3 wraps round (21 % 16 = 5) to 7.5.
  const hba1c = 7 + ((month * 7) % 16) / 10;
  // Month 1 is the latest, 30 days ago, and so bears the highest number, 21; month 21 lies 630
  // days back and is number 1.
  test(month * 30, `Tổng quát lần ${22 - month}`, {
    values: valuesOf([
      ['HbA1c', hba1c, '%', 4, 6],
      ['Hồng cầu', 4.4, 'T/L', 3.9, 5.4],
      ['Bạch cầu', 6.9, 'G/L', 4, 10],
    ]),
  });
}
test(8, 'Điện giải đồ', { values: valuesOf([['Kali', 4.1, 'mmol/L', 3.5, 5.1]]) }, pressurePlan);

const study = (accession: string, name: string, status: number, plan = diabetesPlan) =>
  addStudy({ accession, name, status, planId: plan.id, patient_name: 'NGUYEN THI HOA' });

// `labResults.spec.ts` asks for this study by its accession.
study('CR-240311', 'X-quang ngực thẳng', 2);
study('CT-240298', 'CT ổ bụng có thuốc cản quang', 1);
study('MR-240275', 'MRI cột sống thắt lưng', 0);
study('US-240190', 'Siêu âm tim', 2, pressurePlan);
