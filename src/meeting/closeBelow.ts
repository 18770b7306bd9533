import { BackHandler } from 'react-native';

/**
 * Nothing changes unseen below a meeting in front: the phone's back button does nothing until the
 * returned function is called.
 */
export const closeBelow = (_layer: unknown) => {
  const held = BackHandler.addEventListener('hardwareBackPress', () => true);
  return () => held.remove();
};
