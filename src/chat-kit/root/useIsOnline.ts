/*
 * Builds one connection state from two sources, the phone's network and the events of the chat
 * client. The effect subscribes to both anew for each client and merges what they report into the
 * state. Apart from that, leaving the app closes the connection and coming back opens it again.
 */
import { useEffect, useState } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import { nativeHandlers } from './nativeHandlers';
import { useAppStateListener } from './useAppStateListener';

type Connection = {
  /** Null while it isn't known. */
  isOnline: boolean | null;
  connectionRecovering: boolean;
};

/** Whether the chat is connected. The connection rests while the app is in the background. */
export const useIsOnline = (client?: ChatClient, closeConnectionOnBackground = true) => {
  const [state, setState] = useState<Connection>({ isOnline: null, connectionRecovering: false });

  useEffect(() => {
    // Merges into the latest state, so two changes before the next drawing don't undo each other.
    const change = (changes: Partial<Connection>) => setState((held) => ({ ...held, ...changes }));

    const hearNetwork = (isConnected: boolean) => {
      // A healthy connection knows better than the phone.
      if (!isConnected && !client?.connection?.isHealthy)
        change({ isOnline: false, connectionRecovering: true });
      // Before the sign-in to the chat the network is all that is known.
      if (isConnected && !client) change({ isOnline: true, connectionRecovering: false });
      client?.connection?.setNetwork(isConnected);
    };

    // The first answer may come after the cleanup, when the hook is gone or has another client; it
    // is dropped then.
    let isShown = true;
    const first = nativeHandlers.NetInfo.fetch();
    first.then((isConnected) => isShown && change({ isOnline: isConnected })).catch(() => {});

    const stopNetwork = nativeHandlers.NetInfo.addEventListener(hearNetwork);
    const subscriptions = [
      client?.on('connection.changed', ({ online = false }) =>
        change({ isOnline: online, connectionRecovering: !online }),
      ),
      client?.on('connection.recovered', () => change({ connectionRecovering: false })),
    ];
    return () => {
      isShown = false;
      stopNetwork();
      for (const subscription of subscriptions) subscription?.unsubscribe();
    };
  }, [client]);

  const leave = () => {
    if (!closeConnectionOnBackground || !client) return;
    // The channels are marked before the connection closes, since they hear nothing while it
    // rests.
    for (const channel of Object.values(client.activeChannels)) channel.isUpToDate = false;
    client.closeConnection();
    setState((held) => ({ ...held, isOnline: false }));
  };
  const comeBack = () => {
    // Without a `userID` nobody is signed in, so there is nothing to reopen.
    if (client?.userID) client.openConnection().catch(() => {});
  };
  useAppStateListener(comeBack, leave);

  return state;
};
