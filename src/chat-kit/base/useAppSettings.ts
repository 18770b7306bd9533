/*
 * Loads the settings again whenever the client, the connection or the store changes. Online they
 * come from the service and are stored on the way; otherwise the store is asked. The result is
 * null until something has been loaded.
 */
import { useEffect, useState } from 'react';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatAppSettings } from '../../platform/chat/records';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { logFailure } from '../../utils/logFailure';

/** What the service allows, from the phone's store while there is no connection. */
export const useAppSettings = (
  client?: ChatClient,
  isOnline?: boolean | null,
  offlineStore?: ChatStore,
) => {
  const [appSettings, setAppSettings] = useState<ChatAppSettings | null>(null);

  useEffect(() => {
    const currentUserId = client?.userID;
    if (!currentUserId) return;
    // An answer that arrives after a newer run has begun, or after unmounting, must not replace
    // the current one.
    let isShown = true;

    const load = async () => {
      // A connection state that isn't known yet counts as offline, too.
      if (!isOnline) return offlineStore?.getAppSettings() ?? null;
      const loaded = await client.getAppSettings();
      await offlineStore?.upsertAppSettings({ appSettings: loaded });
      return loaded;
    };

    load().then(
      (loaded) => isShown && setAppSettings(loaded),
      (failure: Error) => logFailure('An error occurred while getting app settings', failure),
    );
    return () => {
      isShown = false;
    };
  }, [client, isOnline, offlineStore]);

  return appSettings;
};
