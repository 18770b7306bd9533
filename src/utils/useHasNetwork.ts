import { onlineManager } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';

/** What the phone says of its network, unless a server answers all the same */
export const useHasNetwork = () =>
  useSyncExternalStore(onlineManager.subscribe, () => onlineManager.isOnline());
