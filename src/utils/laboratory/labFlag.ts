import { Colors } from '../colors';
import { type LabRow, outsideRange } from './outsideRange';

/** Of values below and above their range */
type LabColors = { low: string; high: string };

/** How a laboratory value is marked outside its range */
export const labFlag = (colors: LabColors, row: LabRow) => {
  const side = outsideRange(row);
  if (!side) return { letter: '', color: Colors.black };
  return { letter: side === 'low' ? 'L' : 'H', color: colors[side] };
};
