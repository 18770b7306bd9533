import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the surrounding screen is in front. Always true for what lies above all screens. */
export const useIsFocusedScreen = () => {
  const screen = use(NavigationContext);
  const listen = useCallback(
    (tell: () => void) => {
      const stops = [screen?.addListener('focus', tell), screen?.addListener('blur', tell)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [screen],
  );
  return useSyncExternalStore(listen, () => screen?.isFocused() ?? true);
};
