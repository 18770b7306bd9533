/*
 * Keeps the test results of care plans in one array, filled with samples as the module loads and
 * open to more through addTestResult. resultsOf gives a plan's share in a new array, sorted by
 * created_at: times from toISOString compare correctly as text, and equal ones fall back to the
 * higher id. The pictures are drawn on loading and stored under test-results/, and the results
 * refer to them by path.
 */
import type { PersonTestValue, TestResultDetail } from '../../src/api/records/monitoring.ts';
import { at } from '../clock.ts';
import { drawChestXray } from '../documents/drawings.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { addFile } from '../storage.ts';
import { drawPaper } from './drawPaper.ts';

const { person_diseases_id: diabetes } = noticeTargets.carePlan;

const FIRST_RESULT = 7601;

type TestResult = TestResultDetail & { planId: number; values: PersonTestValue[] };
type Row = [name: string, value: number | string | null, unit: string, from?: number, to?: number];

export const testResults: TestResult[] = [];

export const addTestResult = (
  planId: number,
  test_result_name: string | null,
  { created_at = new Date().toISOString(), ...rest }: Partial<TestResult> = {},
) => {
  // Ids follow the length of the array, 7601 first and 7602 next, so removing a result would make
  // one repeat. What rest holds is spread last and replaces the defaults.
  const result: TestResult = {
    id: FIRST_RESULT + testResults.length,
    planId,
    test_result_name,
    test_result_desc: '',
    created_at,
    created_by: null,
    pac: null,
    document: [],
    person_exploration: [],
    values: [],
    ...rest,
  };
  testResults.push(result);
  return result;
};

/**
 * A bound left out becomes null, while 0 stays: eGFR, given only 60, gets 60 as its lower
 * threshold and null as its upper.
 */
const valuesOf = (rows: Row[]): PersonTestValue[] =>
  rows.map(([test_name, test_value, test_unit, from, to]) => ({
    test_name,
    test_value,
    test_unit,
    lower_threshold: from ?? null,
    upper_threshold: to ?? null,
  }));

/**
 * Here too rest comes last, so a sample can take the author away with created_by null.
 */
const add = (daysAgo: number, name: string | null, rest: Partial<TestResult>, planId = diabetes) =>
  addTestResult(planId, name, {
    created_at: at(-daysAgo, '08:00').toISOString(),
    created_by: { name: 'Trần Anh Đức' },
    ...rest,
  });

const picture = (name: string, content: Uint8Array) =>
  addFile(`test-results/${name}.png`, content, 'image/png');

// As the first sample it gets id 7601. It also stores x-quang.png, which a later sample links to
// by its path.
add(1, 'Sinh hóa máu', {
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
        drawPaper('SINH HÓA MÁU', 'Nguyễn Thị Hoa', 'Glucose 9,4', 'HbA1c 8,1 %', 'Kali 3,3'),
      ),
      content: 'Phiếu kết quả',
      created_at: at(-1, '08:20').toISOString(),
    },
    { link: picture('x-quang', drawChestXray()), content: null, created_at: null },
  ],
});
add(3, 'Nội soi dạ dày', { pac: { status: 'failed' } });
add(9, null, { created_by: null, values: valuesOf([['Glucose mao mạch', 11.2, 'mmol/L']]) });
add(15, 'X-quang ngực', {
  document: [
    {
      link: 'test-results/x-quang.png',
      content: 'Tư thế thẳng',
      created_at: at(-15, '08:00').toISOString(),
    },
  ],
});
for (let month = 1; month <= 21; month += 1) {
  // Moves between 7.0 and 8.5 without a visible trend: month 1 gives 7.7, month 2 gives 8.4, month
  // 3 gives 7.5.
  const hba1c = 7 + ((month * 7) % 16) / 10;
  // The loop goes back in time, so the newest is named number 21 and the oldest, 630 days back,
  // number 1.
  add(month * 30, `Tổng quát lần ${22 - month}`, {
    values: valuesOf([
      ['HbA1c', hba1c, '%', 4, 6],
      ['Hồng cầu', 4.4, 'T/L', 3.9, 5.4],
      ['Bạch cầu', 6.9, 'G/L', 4, 10],
    ]),
  });
}
// Goes to the plan numbered one higher, so resultsOf leaves it out for the first.
add(8, 'Điện giải đồ', { values: valuesOf([['Kali', 4.1, 'mmol/L', 3.5, 5.1]]) }, diabetes + 1);

/** A plan's results, the newest first. */
export const resultsOf = (planId: number) =>
  testResults
    .filter((result) => result.planId === planId)
    .sort((a, b) => b.created_at.localeCompare(a.created_at) || b.id - a.id);
