import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useMemo } from 'react';
import { liveRooms } from './liveRooms';
import { navigateToChannel } from './navigateToChannel';
import { navigateVia } from './navigateVia';
import * as navigator from './navigationService';
import { useCloseScreen } from './useCloseScreen';

/**
 * Navigation from this screen. Each call works only while the screen is in front: an answer that
 * comes late must not take the doctor away from where he is now. Outside a navigator (a meeting
 * above all screens) it always works.
 */
export const useOwnScreen = () => {
  const screen = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  const close = useCloseScreen();
  return useMemo(() => {
    const isInFront = () => !screen || (screen.isFocused() && !liveRooms.areAboveScreens());
    const goBack = screen ? close : navigator.goBack;
    const fromFront = <Way extends (...values: never[]) => void>(go: Way, otherwise = () => {}) =>
      ((...values) => (isInFront() ? go(...values) : otherwise())) as Way;
    return {
      isInFront,
      /** Closes this screen, even if another one lies above it. */
      goBack,
      navigate: fromFront(navigator.navigate),
      navigateToChannel: fromFront(navigateToChannel),
      navigateVia: fromFront(navigateVia),
      /** If another screen lies above, this one just closes. */
      replace: fromFront(navigator.replace, goBack),
      /**
       * Removes the screen before this one from the history, when both were steps of something that
       * is now done.
       */
      dropStep() {
        const { key: target, routes = [] } = screen?.getState() ?? {};
        const place = routes.findIndex((route) => route.key === key) - 1;
        const source = routes[place]?.key;
        if (place > 0) screen?.dispatch({ ...StackActions.pop(), source, target });
      },
    };
  }, [screen, key, close]);
};

export type OwnScreen = ReturnType<typeof useOwnScreen>;
