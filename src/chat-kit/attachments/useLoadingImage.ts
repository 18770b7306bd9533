import { useState } from 'react';
import { useEachConnection } from '../base/useEachConnection';

export type LoadingImage = ReturnType<typeof useLoadingImage>;

type Seen = { url?: string; state: 'shown' | 'failed' };

/**
 * How far the picture behind an address is. What is remembered belongs to the address: rows of a
 * list go on to other pictures. With the connection a failed one is tried again.
 */
export const useLoadingImage = (url?: string) => {
  const [seen, setSeen] = useState<Seen>();
  useEachConnection(() => setSeen((last) => (last?.state === 'failed' ? undefined : last)));
  return {
    state: seen && seen.url === url ? seen.state : 'loading',
    onReloadImage: () => setSeen(undefined),
    onLoad: () => setSeen({ url, state: 'shown' }),
    onError: () => setSeen({ url, state: 'failed' }),
  };
};
