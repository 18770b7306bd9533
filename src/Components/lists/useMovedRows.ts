import { useLayoutEffect, useRef } from 'react';
import { taps } from '../../utils/taps';

/**
 * A colleague's new patient pushes the others down: no tap that was meant for one of them opens the next.
 * More rows at the end move nothing.
 */
export const useMovedRows = <Row>(rows: Row[], keyOf: (row: Row) => unknown) => {
  const former = useRef(rows);
  useLayoutEffect(() => {
    const isMoved = (row: Row, at: number) => {
      const present = rows[at];
      return present !== undefined && present !== row && keyOf(present) !== keyOf(row);
    };
    if (former.current !== rows && former.current.some(isMoved)) taps.move();
    former.current = rows;
  });
};
