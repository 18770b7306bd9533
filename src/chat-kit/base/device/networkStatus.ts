import { addEventListener, fetch } from '@react-native-community/netinfo';
import type { NativeHandlers } from '../nativeHandlers';

export const networkStatus: NativeHandlers['NetInfo'] = {
  /**
   * Tells of another network, of none, and of one that leads out again: phones also report each
   * change of the signal. Only Android knows `isInternetReachable`; elsewhere it is always false.
   */
  addEventListener(listener) {
    let known: string | undefined;
    return addEventListener(({ isConnected, isInternetReachable, type }) => {
      const network = isConnected ? `${type} ${isInternetReachable}` : 'none';
      if (known && known !== network) listener(!!isConnected);
      known = network;
    });
  },
  fetch: async () => !!(await fetch()).isConnected,
};
