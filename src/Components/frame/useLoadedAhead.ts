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

/**
 * Gets the code of what can be opened from here once the app has a moment: in the browser it comes
 * over the network, which may be gone when it is wanted. Keep the list the same between redraws.
 */
export const useLoadedAhead = (parts: readonly LatePart[]) => {
  const isOnline = useSyncExternalStore(onlineManager.subscribe, () => onlineManager.isOnline());
  useEffect(
    () => (isOnline ? whenIdle(() => void parts.map(getPart)) : undefined),
    [parts, isOnline],
  );
};
