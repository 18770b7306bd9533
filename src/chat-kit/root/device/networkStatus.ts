import { addEventListener, fetch } from '@react-native-community/netinfo';
import type { NativeHandlers } from '../nativeHandlers';

export const networkStatus: NativeHandlers['NetInfo'] = {
  /**
   * Tells of another network, or of none: phones also report each change of the signal. Not by
   * `isInternetReachable`, which only Android knows.
   */
  addEventListener(listener) {
    let known: string | undefined;
    return addEventListener(({ isConnected, type }) => {
      const network = isConnected ? type : 'none';
      if (known && known !== network) listener(!!isConnected);
      known = network;
    });
  },
  fetch: async () => !!(await fetch()).isConnected,
};
