import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useMemo } from 'react';
import { liveRooms } from './liveRooms';
import { navigateToChannel } from './navigateToChannel';
import { navigateVia } from './navigateVia';
import * as navigator from './navigationService';
import { useCloseScreen } from './useCloseScreen';

/**
 * The ways from this screen, for presses as well as for answers that come late: whoever has gone
 * elsewhere meanwhile stays there. What lies above all screens has the same ways.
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
      /** Closes this screen, also below another one. */
      goBack,
      navigate: fromFront(navigator.navigate),
      navigateToChannel: fromFront(navigateToChannel),
      navigateVia: fromFront(navigateVia),
      /** From below another screen, this one only closes. */
      replace: fromFront(navigator.replace, goBack),
      /** Takes away the screen that led here: both were steps of what is done now. */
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
