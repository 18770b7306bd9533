import { useEffect } from 'react';
import { useHasNetwork } from '../../utils/useHasNetwork';
import { whenIdle } from '../../utils/whenIdle';
import { loadPart } from './lazyPart';

/** A route, or what `lazyPart` gives */
type LatePart = { load: () => Promise<object> };

const getPart = async ({ load }: LatePart) => {
  try {
    await loadPart(load);
  } catch {
    // Not reported: it is loaded again when the part is opened.
  }
};

/**
 * Loads one part after the other, each when the app is idle, so that they don't get in the way of
 * the doctor's own requests. Returns a function that stops it.
 */
const getInTurn = (parts: readonly LatePart[]) => {
  const left = [...parts];
  let callOff = () => {};
  const getNext = () => {
    const part = left.shift();
    if (part) callOff = whenIdle(() => void getPart(part).then(getNext));
  };
  getNext();
  return () => {
    left.length = 0;
    callOff();
  };
};

/**
 * Loads the code of screens that can be opened from here, as soon as the app is idle. In the
 * browser it comes over the network, which may be slow or gone when the doctor taps. Put the
 * likeliest first, and pass the same array on each render.
 */
export const useLoadedAhead = (parts: readonly LatePart[]) => {
  const hasNetwork = useHasNetwork();
  useEffect(() => (hasNetwork ? getInTurn(parts) : undefined), [parts, hasNetwork]);
};
