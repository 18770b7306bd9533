import { hospitalTime } from '../../utils/hospitalClock';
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

/** A value, a unit or a remark in the hospital's markup */
export const wordsOf = (html?: string | number | null) => plainTextOf(String(html ?? ''));
