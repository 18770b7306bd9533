import { Colors } from '../colors';
import { type LabRow, outsideRange } from './outsideRange';

/** Below and above the range; each kind of result has colours of its own. */
const colors = {
  medicalRecord: { L: Colors.blue_655, H: Colors.red_590 },
  carePlan: { L: Colors.blue_6, H: Colors.error },
  olderCarePlan: { L: Colors.green_525, H: Colors.red_555 },
};

/**
 * How a laboratory value is marked outside its range. Beside limits in another unit that it can't be
 * compared with, it is black like a normal one, so the screen has to say that it isn't judged.
 */
export const labFlag = (kind: keyof typeof colors, row: LabRow) => {
  const side = outsideRange(row);
  const isJudged = side !== 'unclear';
  if (!side || !isJudged) return { letter: '', color: Colors.black, isJudged };
  const letter = side === 'low' ? 'L' : 'H';
  return { letter, color: colors[kind][letter], isJudged };
};
