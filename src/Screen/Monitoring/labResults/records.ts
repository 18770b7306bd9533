import type { PersonTestValue } from '../../../api/records/monitoring';
import { Colors } from '../../../utils/colors';
import { outsideRange } from '../../../utils/outsideRange';

type Measured = Partial<
  Pick<PersonTestValue, 'test_value' | 'test_unit' | 'lower_threshold' | 'upper_threshold'>
>;

export const flags = {
  low: { letter: 'L', color: Colors.blue_6 },
  high: { letter: 'H', color: Colors.error },
  none: { letter: '', color: Colors.black },
} as const;

/** What the older screen shows the same flags in. */
export const olderColors = { L: Colors.green_525, H: Colors.red_555 } as const;

/** How a value lies to its thresholds, as far as it has any. */
export const flagOf = ({ test_value, test_unit, lower_threshold, upper_threshold }: Measured) =>
  flags[outsideRange(test_value, lower_threshold, upper_threshold, test_unit) ?? 'none'];

export const rangeOf = ({
  lower_threshold: lower,
  upper_threshold: upper,
}: Pick<PersonTestValue, 'lower_threshold' | 'upper_threshold'>) => {
  if (upper != null) return `${lower ?? 0} - ${upper}`;
  return lower == null ? '' : `≥ ${lower}`;
};
