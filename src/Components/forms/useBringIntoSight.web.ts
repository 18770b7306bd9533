/**
 * Leaves the scrolling to the browser, which moves no further than it must; null does nothing.
 */
const bringIntoSight = (place: unknown) =>
  (place as HTMLElement | null)?.scrollIntoView({ behavior: 'smooth', block: 'nearest' });

export const useBringIntoSight = () => bringIntoSight;
