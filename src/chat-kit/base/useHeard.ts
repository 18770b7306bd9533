import { useCallback, useSyncExternalStore } from 'react';
import type { Listenable } from '../../platform/chat/Listenable';

/**
 * Reads a value from the chat client or a channel, and again after each of its events. Redraws the
 * caller only if the value has changed: `useHeard(channel, () => channel.countUnread())`.
 */
export const useHeard = <Value>(source: Listenable | undefined, read: () => Value) => {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscription = source?.on(onChange);
      return () => subscription?.unsubscribe();
    },
    [source],
  );
  return useSyncExternalStore(subscribe, read);
};
