import type { PersonTestValue } from '../../../api/records/monitoring';
import { labFlag } from '../../../utils/labFlag';
import { outsideRange } from '../../../utils/outsideRange';

type Measured = Partial<
  Pick<PersonTestValue, 'test_value' | 'test_unit' | 'lower_threshold' | 'upper_threshold'>
>;

/** How a value is marked by its thresholds, as far as it has any. */
export const flagOf = (
  { test_value, test_unit, lower_threshold, upper_threshold }: Measured,
  isOlder?: boolean,
) =>
  labFlag(
    isOlder ? 'olderCarePlan' : 'carePlan',
    outsideRange(test_value, lower_threshold, upper_threshold, test_unit),
  );

export const rangeText = ({
  lower_threshold: lower,
  upper_threshold: upper,
}: Pick<PersonTestValue, 'lower_threshold' | 'upper_threshold'>) => {
  if (upper != null) return `${lower ?? 0} - ${upper}`;
  return lower == null ? '' : `≥ ${lower}`;
};
