import { useDeferredValue } from 'react';

/** More than fit on a screen */
const FIRST = 24;

/**
 * The first rows at once and the rest a moment later, so that a long table which scrolls with its
 * surroundings doesn't keep its screen from opening.
 */
export const useRestLater = <Row>(rows: Row[]) => useDeferredValue(rows, rows.slice(0, FIRST));
