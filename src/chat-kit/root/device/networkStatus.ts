import { addEventListener, fetch } from '@react-native-community/netinfo';
import type { NativeHandlers } from '../nativeHandlers';

export const networkStatus: NativeHandlers['NetInfo'] = {
  addEventListener: (listener) =>
    addEventListener(({ isConnected, isInternetReachable }) =>
      listener(!!isConnected && isInternetReachable !== false),
    ),
  fetch: async () => !!(await fetch()).isConnected,
};
