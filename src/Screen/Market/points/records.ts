/*
 * Maps the two tabs of the points history to the types they ask the server for, and each type to
 * how its row looks.
 */
import type { EcomPointTransaction } from '../../../api/records/market';
import type { TextKey } from '../../../i18n/textKey';

/** received, spent */
export type CreditTab = 1 | 2;

/**
 * Tab 1 covers types 1 and 4, both with a "+" in `kinds`; tab 2 covers type 2, with the "-".
 */
export const typesOf: Record<CreditTab, string | number> = { 1: '1,4', 2: 2 };

type Kind = { title: TextKey; sign: '+' | '-'; hasOrder: boolean };

export const kinds: Record<EcomPointTransaction['type'], Kind> = {
  1: { title: 'Market.credit.buyToAccumulate', sign: '+', hasOrder: true },
  2: { title: 'Market.credit.usePoints', sign: '-', hasOrder: true },
  4: { title: 'Market.credit.loadPoints', sign: '+', hasOrder: false },
};
