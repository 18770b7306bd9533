import { Colors } from '../colors';
import { type LabRow, outsideRange } from './outsideRange';

/** Of values below and above their range */
type LabColors = { low: string; high: string };

/**
 * How a laboratory value is marked outside its range. Beside limits in another unit that it can't be
 * compared with, it is black like a normal one, so the screen has to say that it isn't judged.
 */
export const labFlag = (colors: LabColors, row: LabRow) => {
  const side = outsideRange(row);
  const isJudged = side !== 'unclear';
  if (!side || !isJudged) return { letter: '', color: Colors.black, isJudged };
  return { letter: side === 'low' ? 'L' : 'H', color: colors[side], isJudged };
};
