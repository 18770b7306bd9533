import { addEventListener, fetch } from '@react-native-community/netinfo';
import { registerNativeHandlers } from './nativeHandlers';

registerNativeHandlers({
  NetInfo: {
    addEventListener: (listener) =>
      addEventListener(({ isConnected, isInternetReachable }) =>
        listener(!!isConnected && isInternetReachable !== false),
      ),
    fetch: async () => !!(await fetch()).isConnected,
  },
});
