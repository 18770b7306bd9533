import { BackHandler } from 'react-native';

/** Does this in place of the next steps back, until the returned function is called. */
export const onBackPress = (run: () => void) => {
  const held = BackHandler.addEventListener('hardwareBackPress', () => {
    run();
    return true;
  });
  return () => held.remove();
};
