import type { PersonTestValue } from '../../../api/records/monitoring';
import { Colors } from '../../../utils/colors';
import { stringToHTML } from '../../../utils/text';

type Measured = { [Field in 'test_value' | 'lower_threshold' | 'upper_threshold']?: unknown };

export const flags = {
  low: { letter: 'L', color: Colors.blue_6 },
  high: { letter: 'H', color: Colors.error },
  none: { letter: '', color: Colors.black },
} as const;

/** What the older screen shows the same flags in. */
export const olderColors = { L: '#079461', H: '#DE4848' } as const;

/** Not a number for words and for what isn't there, which then compare with nothing. */
const numberOf = (value: unknown) =>
  value === null || value === undefined || value === '' ? Number.NaN : Number(value);

/** How a value lies to its thresholds, as far as it has any. */
export const flagOf = ({ test_value, lower_threshold, upper_threshold }: Measured) => {
  const value = numberOf(test_value);
  if (value < numberOf(lower_threshold)) return flags.low;
  return value > numberOf(upper_threshold) ? flags.high : flags.none;
};

export const rangeOf = ({
  lower_threshold: lower,
  upper_threshold: upper,
}: Pick<PersonTestValue, 'lower_threshold' | 'upper_threshold'>) => {
  if (upper !== null) return `${lower ?? 0} - ${upper}`;
  return lower === null ? '' : `≥ ${lower}`;
};

/** The words of an HTML text. A "<" before a number is a sign, no tag. */
export const wordsOf = (html?: string | null) =>
  stringToHTML(html?.replace(/<(?![a-z/!])/gi, '&lt;').replace(/<[^>]*$/, ''));
