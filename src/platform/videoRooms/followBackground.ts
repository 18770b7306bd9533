import { AppState } from 'react-native';

/** Tells when the app leaves the front, and when it is back. Returns a function that ends it. */
export const followBackground = (onChange: (isAway: boolean) => void) => {
  const watch = AppState.addEventListener('change', (state) => {
    if (state === 'background' || state === 'active') onChange(state === 'background');
  });
  return () => watch.remove();
};
