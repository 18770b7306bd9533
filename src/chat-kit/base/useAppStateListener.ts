import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

type Listener = () => void;

/** Tells when the doctor comes back to the app and when he leaves it. */
export const useAppStateListener = (onForeground?: Listener, onBackground?: Listener) => {
  const tell = useEffectEvent((isActive: boolean) => (isActive ? onForeground : onBackground)?.());
  useEffect(() => {
    let wasActive = AppState.currentState === 'active';
    const subscription = AppState.addEventListener('change', (state) => {
      const isActive = state === 'active';
      if (isActive !== wasActive) tell(isActive);
      wasActive = isActive;
    });
    return () => subscription.remove();
  }, []);
};
