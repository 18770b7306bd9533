/** A long list places its rows by themselves in a box of the height that all of them will take. */
const rowsAround = (element: Element | null): HTMLElement | undefined => {
  if (!(element instanceof HTMLElement)) return;
  const { style, parentElement } = element;
  const isRow = style.position === 'absolute' && !!parentElement?.style.height;
  return isRow ? parentElement : rowsAround(parentElement);
};

const isReached = (element: HTMLElement) => element.tabIndex >= 0;

/** `PageEnd` stands behind the rows, and says whether it is loading the next ones. */
const hasMorePages = (rows: HTMLElement) => !!rows.nextElementSibling?.querySelector('[aria-busy]');

/** The row at the end of what is drawn, unless the list ends there */
const lastDrawn = (rows: HTMLElement, isForward: boolean) => {
  const { top, bottom } = rows.getBoundingClientRect();
  const ways = [...rows.children].map((row) => {
    const place = row.getBoundingClientRect();
    return { row, rest: isForward ? bottom - place.bottom : place.top - top };
  });
  // What the list keeps for later stands far outside.
  const last = ways.filter(({ rest }) => rest > -1).sort((a, b) => a.rest - b.rest)[0];
  const isEnd = !last || (last.rest < 1 && !(isForward && hasMorePages(rows)));
  return isEnd ? undefined : last.row;
};

/**
 * Whoever is faster with the keys than a list with its rows would leave it in the middle. Brings the
 * next rows into sight, and calls `goOn` until that returns true. Returns false when there are none.
 */
export const waitForRows = (element: Element, isForward: boolean, goOn: () => boolean) => {
  const rows = rowsAround(element);
  const last = rows && lastDrawn(rows, isForward);
  if (!last) return false;
  const observer = new MutationObserver(() => {
    if (document.activeElement !== element || goOn()) observer.disconnect();
  });
  observer.observe(rows, { childList: true, subtree: true });
  last.scrollIntoView({ block: isForward ? 'start' : 'end' });
  return true;
};

/** What Tab leads to within the list */
const nextIn = (rows: HTMLElement, element: Element, isForward: boolean) => {
  const reached = [...rows.querySelectorAll<HTMLElement>('*')].filter(isReached);
  return reached[reached.indexOf(element as HTMLElement) + (isForward ? 1 : -1)];
};

/** Tab at the end of what is drawn. Returns whether the list moves the focus itself. */
export const tabToRows = (element: Element, isForward: boolean) => {
  const rows = rowsAround(element);
  if (!rows || nextIn(rows, element, isForward)) return false;
  return waitForRows(element, isForward, () => {
    const next = nextIn(rows, element, isForward);
    next?.focus();
    return !!next;
  });
};

/** Whether a long list has more rows than are drawn */
export const lacksRows = (list: Element) => {
  const row = [...list.querySelectorAll('*')].find(rowsAround);
  const rows = row && rowsAround(row);
  return !!rows && !!(lastDrawn(rows, true) || lastDrawn(rows, false));
};
