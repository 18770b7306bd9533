import type { PersonTestValue } from '../../../api/records/monitoring';
import { Colors } from '../../../utils/colors';
import { labFlag } from '../../../utils/laboratory/labFlag';
import { labRangeText } from '../../../utils/laboratory/labRangeText';

type Thresholds = Pick<PersonTestValue, 'lower_threshold' | 'upper_threshold'>;

type Measured = Partial<Thresholds & Pick<PersonTestValue, 'test_value'>>;

const colors = { low: Colors.blue_6, high: Colors.error };
const olderColors = { low: Colors.green_525, high: Colors.red_555 };

/** How a value is marked by its thresholds, as far as it has any. */
export const flagOf = (measured: Measured, isOlder?: boolean) =>
  labFlag(isOlder ? olderColors : colors, {
    value: measured.test_value,
    low: measured.lower_threshold,
    high: measured.upper_threshold,
  });

/** A value without a lower limit begins at 0. */
export const rangeText = ({ lower_threshold: low, upper_threshold: high }: Thresholds) =>
  labRangeText({ low, high }).replace(/^≤/, '0 -');
