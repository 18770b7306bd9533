import type { Cards } from './records';

/** Without those who have another key than this phone knows */
export const withoutReplaced = (cards: Cards): Cards =>
  Object.fromEntries(Object.entries(cards).filter(([, { changed }]) => !changed));
