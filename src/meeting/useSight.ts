/*
 * Keeps which page is chosen while the list of pages changes. The page and node ids are joined
 * into one string; when it differs from the stored one, `pageAfter` finds the new index from the
 * old pages.
 */
import { useState } from 'react';
import { type Page, pageAfter } from './pageAfter';

export const idsOf = (pages: readonly { id: string }[]) => pages.map(({ id }) => id).join();

/** Which of several pages the doctor looks at, whatever shows them */
export const useSight = (pages: Page[]) => {
  const order = pages.map(({ id, nodes }) => `${id}: ${idsOf(nodes)}`).join();
  const [sight, setSight] = useState({ pages, order, index: 0 });
  // Setting state during the render makes React render again at once, before anything is drawn
  // with an index that belongs to the old pages.
  if (order !== sight.order)
    setSight({ pages, order, index: pageAfter(sight.pages, sight.index, pages) });
  return { pages, index: sight.index, turnTo: (index: number) => setSight({ ...sight, index }) };
};

export type Sight = ReturnType<typeof useSight>;
