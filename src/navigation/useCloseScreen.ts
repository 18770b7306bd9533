import { CommonActions, NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useCallback } from 'react';

/** Closes this screen and no other: by the time of an answer another one may lie above it. */
export const useCloseScreen = () => {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  return useCallback(() => {
    const { key: target, routes = [] } = navigation?.getState() ?? {};
    const place = routes.findIndex((route) => route.key === key);
    if (place > 0) navigation?.dispatch({ ...CommonActions.goBack(), target });
    // The lowest one of its stack stays, but whoever is there can go back to where he came from.
    else if (place === 0 && navigation?.isFocused() && navigation.canGoBack()) navigation.goBack();
  }, [navigation, key]);
};
