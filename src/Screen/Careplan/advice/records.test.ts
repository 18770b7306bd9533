/*
 * Checks which typed frequencies count as numbers and how stored ones are worded.
 */
import type { AdviceTodo } from '../../../api/records/carePlans';
import { translate } from '../../../i18n/i18n';
import { frequencyLabel, frequencyOf } from './records';

// parseInt alone would read "1.5", "1e1" and "2a" as 1, 1 and 2; the comparison with Number(text)
// refuses them. The 400 nines become Infinity, which is no safe integer.
test.each([
  ['3', 3],
  ['007', 7],
  [' 4', 4],
  ['', undefined],
  ['0', undefined],
  ['-1', undefined],
  ['1.5', undefined],
  ['1e1', undefined],
  ['2a', undefined],
  ['9'.repeat(400), undefined],
])('a frequency typed as "%s"', (text, value) => {
  expect(frequencyOf(text)).toBe(value);
});

// Units match after trimming and lower-casing. An unknown one has no label, and && then passes
// undefined on untranslated.
test.each([
  [1, 'ngày', 'Hàng ngày'],
  [1, ' Tuần ', 'Hàng tuần'],
  [3, 'tuần', '3 tuần một lần'],
  [2, 'tháng', '2 tháng một lần'],
  [1, 'năm', undefined],
])('every %i %s', (frequency_value, frequency_unit, text) => {
  const label = frequencyLabel({ frequency_value, frequency_unit } as AdviceTodo);
  expect(label && translate(label, { value: frequency_value })).toBe(text);
});
