import { useCallback, useSyncExternalStore } from 'react';
import type { Listenable } from '../../platform/chat/Listenable';

/**
 * What is read from the chat client or a channel, kept current with its events. The caller is drawn
 * again only when the value is another one.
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
