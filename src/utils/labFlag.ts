import { Colors } from './colors';

/** Below and above the range; each kind of result has colours of its own. */
const colors = {
  medicalRecord: { L: Colors.blue_655, H: Colors.red_590 },
  carePlan: { L: Colors.blue_6, H: Colors.error },
  olderCarePlan: { L: Colors.green_525, H: Colors.red_555 },
};

/** How a laboratory value is marked, by the side on which it lies outside its range */
export const labFlag = (kind: keyof typeof colors, side: 'low' | 'high' | undefined) => {
  if (!side) return { letter: '', color: Colors.black };
  const letter = side === 'low' ? 'L' : 'H';
  return { letter, color: colors[kind][letter] };
};
