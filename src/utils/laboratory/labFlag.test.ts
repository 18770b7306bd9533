import { Colors } from '../colors';
import { labFlag } from './labFlag';
import { labRangeText } from './labRangeText';

const colors = { low: Colors.blue_6, high: Colors.error };

it.each([
  [2.9, 3.5, 5.1, 'L', '3.5 - 5.1'],
  ['6', 3.5, 5.1, 'H', '3.5 - 5.1'],
  [4, 3.5, 5.1, '', '3.5 - 5.1'],
  [5, null, null, '', ''],
  [94, 95, null, 'L', '≥ 95'],
  [99, 95, null, '', '≥ 95'],
  [0.2, null, 0, 'H', '≤ 0'],
  [6, null, '&lt; 5.2', '', '< 5.2'],
  [6, null, '3.5 - 5.1', 'H', '3.5 - 5.1'],
  ['Âm tính', 1, 2, '', '1 - 2'],
  [null, 1, 2, '', '1 - 2'],
  ['11,2', '4,0', '10,0', 'H', '4,0 - 10,0'],
  ['<5', '4,0', '10,0', '', '4,0 - 10,0'],
  ['5<br>6', '4,0', '10,0', '', '4,0 - 10,0'],
  ['11,2', 0, '', '', '≥ 0'],
  ['11,2', '3-10', '', '', '3-10'],
] as const)('%s between %s and %s is flagged %j', (value, low, high, flag, range) => {
  const row = { value, low, high };
  expect([labFlag(colors, row), labRangeText(row)]).toMatchObject([{ letter: flag }, range]);
});
