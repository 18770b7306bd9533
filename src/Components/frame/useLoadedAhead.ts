import { onlineManager } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { whenIdle } from '../../utils/whenIdle';
import { loadPart } from './lazyPart';

/** A route, or what `lazyPart` gives */
type LatePart = { load: () => Promise<object> };

const getPart = async ({ load }: LatePart) => {
  try {
    await loadPart(load);
  } catch {
    // Whoever opens it asks again.
  }
};

/** One after the other, so that the line and the app stay free for the doctor. Gives what stops it. */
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
 * Gets the code of what can be opened from here once the app has a moment: in the browser it comes
 * over the network, which may be slow or gone when it is wanted. The likeliest comes first. Keep the
 * list the same between redraws.
 */
export const useLoadedAhead = (parts: readonly LatePart[]) => {
  const isOnline = useSyncExternalStore(onlineManager.subscribe, () => onlineManager.isOnline());
  useEffect(() => (isOnline ? getInTurn(parts) : undefined), [parts, isOnline]);
};
