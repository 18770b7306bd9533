import { onlineManager } from '@tanstack/react-query';
import { isNetworkFailure } from './isNetworkFailure';
import { queryClient } from './queryClient';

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
};
