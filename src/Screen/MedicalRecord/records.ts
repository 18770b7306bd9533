import type { ExaminationResultValue } from '../../api/records/medicalRecords';
import { hospitalTime } from '../../utils/hospitalClock';
import { labFlag } from '../../utils/labFlag';
import { outsideRange } from '../../utils/outsideRange';
import { plainTextOf } from '../../utils/text';
import { DAY } from '../../utils/timeFormats';

/**
 * A time as the hospital wrote it, whatever zone the text names and the phone is in. Nothing for one
 * that is absent or can't be read.
 */
export const writtenTime = (time: string | null | undefined, format: string) => {
  const [, day, clock = '00:00:00'] =
    time?.match(/^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d)?))?/) ?? [];
  const written = hospitalTime(`${day}T${clock}`);
  return day && written.isValid() ? written.format(format) : '';
};

export const dayText = (time?: string | null) => writtenTime(time, DAY);

export const flagOf = ({ value, lower, upper, unit }: ExaminationResultValue) =>
  labFlag('medicalRecord', outsideRange(value, lower, upper, unit));

/** A value, a unit or a remark in the hospital's markup */
export const wordsOf = (html?: string | number | null) => plainTextOf(String(html ?? ''));

const NUMBER = /^\s*-?\d+([.,]\d+)?\s*$/;

const isGiven = (bound?: string | number | null) => bound !== '' && bound != null;

/** Some hospitals write the whole range, or a word, into one of the bounds. */
export const rangeText = ({ lower, upper }: ExaminationResultValue) => {
  const [bound, ...others] = [lower, upper].filter(isGiven);
  if (others.length === 0 && isGiven(bound) && !NUMBER.test(String(bound))) return wordsOf(bound);
  if (isGiven(lower) && isGiven(upper)) return `${lower} - ${upper}`;
  if (isGiven(lower)) return `≥ ${lower}`;
  return isGiven(upper) ? `≤ ${upper}` : '-';
};
