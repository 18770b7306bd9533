import { useNavigation, usePreventRemove } from '@react-navigation/native';

/**
 * While `isOn`, calls `ask` instead of leaving this screen, whether by button, gesture or browser.
 * `ask` gets a function that carries out what the doctor wanted.
 */
export const useBeforeLeaving = (isOn: boolean, ask: (leave: () => void) => void) => {
  const navigation = useNavigation();
  usePreventRemove(isOn, ({ data }) => ask(() => navigation.dispatch(data.action)));
};
