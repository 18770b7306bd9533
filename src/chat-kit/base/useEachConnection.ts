import { useEffect, useEffectEvent } from 'react';
import { useHasNetwork } from '../../utils/useHasNetwork';
import { useChatContext } from './ChatContext';

/**
 * Runs it whenever the chat is connected again, and when the network is: the chat's own line outlives a
 * short outage, in which others fail.
 */
export const useEachConnection = (run: () => void) => {
  const { isOnline } = useChatContext();
  const isConnected = useHasNetwork() && !!isOnline;
  const runNow = useEffectEvent(run);
  useEffect(() => {
    if (isConnected) runNow();
  }, [isConnected]);
};
