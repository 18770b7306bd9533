import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { useCloseScreen } from '../utils/useCloseScreen';
import { liveRooms } from './liveRooms';
import { navigateToChannel } from './navigateToChannel';
import { navigate, replace } from './navigationService';

/**
 * This screen, for what happens when an answer has come: whoever has gone elsewhere meanwhile stays
 * there.
 */
export const useOwnScreen = () => {
  const { isFocused } = useNavigation();
  const goBack = useCloseScreen();
  return useMemo(() => {
    const isInFront = () => isFocused() && !liveRooms.areAboveScreens();
    const fromFront = <Way extends (...values: never[]) => void>(go: Way, otherwise = () => {}) =>
      ((...values) => (isInFront() ? go(...values) : otherwise())) as Way;
    return {
      isInFront,
      /** Closes this screen, also below another one. */
      goBack,
      navigate: fromFront(navigate),
      navigateToChannel: fromFront(navigateToChannel),
      /** From below another screen, this one only closes. */
      replace: fromFront(replace, goBack),
    };
  }, [isFocused, goBack]);
};

export type OwnScreen = ReturnType<typeof useOwnScreen>;
