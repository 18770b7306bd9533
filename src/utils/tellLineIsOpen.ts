import { onlineManager } from '@tanstack/react-query';
import { isNetworkFailure } from './isNetworkFailure';
import { queryClient } from './queryClient';

const listeners = new Set<() => void>();

/** Calls back whenever there is a network again, also after an outage of which the phone didn't tell. */
export const hearLineIsOpen = (listener: () => void) => {
  const stop = onlineManager.subscribe((isOnline) => isOnline && listener());
  listeners.add(listener);
  return () => {
    stop();
    listeners.delete(listener);
  };
};

/**
 * For a socket that has just connected: there is a network, whatever the phone says. Nor does it
 * tell of each short outage, so what couldn't be had meanwhile is read now.
 */
export const tellLineIsOpen = () => {
  if (!onlineManager.isOnline()) return onlineManager.setOnline(true);
  void queryClient.refetchQueries(
    { type: 'active', predicate: ({ state }) => isNetworkFailure(state.error) },
    { cancelRefetch: false },
  );
  for (const listener of listeners) listener();
};
