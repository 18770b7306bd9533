import { useKeepAwake } from 'expo-keep-awake';
import { useId, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const follow = (onChange: () => void) => {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
};

/**
 * Keeps the screen on. Browsers forget that as soon as the doctor looks at another tab, so it is
 * asked for again when he is back.
 */
export const useStayAwake = () => {
  const state = useSyncExternalStore(follow, () => AppState.currentState);
  useKeepAwake(`${useId()} ${state}`, { suppressDeactivateWarnings: true });
};
