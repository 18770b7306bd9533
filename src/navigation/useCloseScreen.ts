import { CommonActions, NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useCallback } from 'react';

/**
 * Closes this screen, never the one in front: by the time an answer comes, another one may lie
 * above.
 */
export const useCloseScreen = () => {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  return useCallback(() => {
    const { key: target, routes = [] } = navigation?.getState() ?? {};
    const place = routes.findIndex((route) => route.key === key);
    if (place > 0) navigation?.dispatch({ ...CommonActions.goBack(), target });
    // The first screen of a stack can't be removed, but there may be a way back to another stack.
    else if (place === 0 && navigation?.isFocused() && navigation.canGoBack()) navigation.goBack();
  }, [navigation, key]);
};
