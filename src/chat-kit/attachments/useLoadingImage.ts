import { useEffect, useState } from 'react';
import { useHasNetwork } from '../../utils/useHasNetwork';
import { useChatContext } from '../base/ChatContext';

export type LoadingImage = ReturnType<typeof useLoadingImage>;

type Seen = { url?: string; state: 'shown' | 'failed' };

/**
 * How far the picture behind an address is. What is remembered belongs to the address: rows of a
 * list go on to other pictures. A failed one is tried again when the chat is connected again, and
 * when the network is: the chat's own line outlives a short outage, in which pictures fail.
 */
export const useLoadingImage = (url?: string) => {
  const { isOnline } = useChatContext();
  const isConnected = useHasNetwork() && isOnline;
  const [seen, setSeen] = useState<Seen>();
  useEffect(() => {
    if (isConnected) setSeen((last) => (last?.state === 'failed' ? undefined : last));
  }, [isConnected]);
  return {
    state: seen && seen.url === url ? seen.state : 'loading',
    onReloadImage: () => setSeen(undefined),
    onLoad: () => setSeen({ url, state: 'shown' }),
    onError: () => setSeen({ url, state: 'failed' }),
  };
};
