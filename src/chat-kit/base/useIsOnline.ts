import { useEffect, useState } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import { nativeHandlers } from './nativeHandlers';
import { useAppStateListener } from './useAppStateListener';

/**
 * Whether the chat is connected; null while that isn't known, as in the background, where the
 * connection is closed.
 */
export const useIsOnline = (client?: ChatClient) => {
  const [isOnline, setOnline] = useState<boolean | null>(null);

  useEffect(() => {
    // Ignore the phone's "offline" while our connection works.
    const isCutOff = (isConnected: boolean) => !isConnected && !client?.connection?.isHealthy;
    const hearNetwork = (isConnected: boolean) => {
      if (isCutOff(isConnected)) setOnline(false);
      // Before the sign-in to the chat we only know the state of the network.
      if (isConnected && !client) setOnline(true);
      client?.connection?.setNetwork(isConnected);
    };

    let isShown = true;
    const first = nativeHandlers.NetInfo.fetch();
    first.then((isConnected) => isShown && setOnline(!isCutOff(isConnected))).catch(() => {});

    const stopNetwork = nativeHandlers.NetInfo.addEventListener(hearNetwork);
    const subscription = client?.on('connection.changed', ({ online = false }) =>
      setOnline(online),
    );
    return () => {
      isShown = false;
      stopNetwork();
      subscription?.unsubscribe();
    };
  }, [client]);

  const leave = () => {
    if (!client) return;
    client.closeConnection();
    setOnline(false);
  };
  const comeBack = () => {
    if (client?.userID) client.openConnection().catch(() => {});
  };
  useAppStateListener(comeBack, leave);

  return isOnline;
};
