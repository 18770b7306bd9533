import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

/** Closes this screen and no other: by the time of an answer another one may lie above it. */
export const useCloseScreen = () => {
  const navigation = useNavigation();
  const { key } = useRoute();
  return useCallback(() => {
    const { key: target, routes = [] } = navigation.getState() ?? {};
    // The lowest one stays.
    if (routes.findIndex((route) => route.key === key) > 0)
      navigation.dispatch({ ...CommonActions.goBack(), target });
  }, [navigation, key]);
};
