import { BackHandler } from 'react-native';

/** The phone's back button does nothing until the returned function is called. */
export const holdBackButton = () => {
  const held = BackHandler.addEventListener('hardwareBackPress', () => true);
  return () => held.remove();
};
