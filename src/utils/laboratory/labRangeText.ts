import { plainTextOf } from '../text';
import type { LabRow } from './outsideRange';

const NUMBER = /^-?\d+(?:[.,]\d+)?$/;

/**
 * The normal values of a test: "3.5 - 5.1", "≤ 5.2", or the words that some hospitals write into one
 * of the bounds. Nothing where there are none.
 */
export const labRangeText = ({ low, high }: Pick<LabRow, 'low' | 'high'>) => {
  const [from = '', to = ''] = [low, high].map((bound) => plainTextOf(String(bound ?? '')));
  if (from && to) return `${from} - ${to}`;
  const bound = from || to;
  if (!NUMBER.test(bound)) return bound;
  return from ? `≥ ${from}` : `≤ ${to}`;
};
