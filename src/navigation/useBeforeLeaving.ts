import { useNavigation, usePreventRemove } from '@react-navigation/native';

/**
 * While it is on, whoever is about to leave this screen, by button, gesture or browser, comes to `ask`
 * first; `leave` goes the way that he meant.
 */
export const useBeforeLeaving = (isOn: boolean, ask: (leave: () => void) => void) => {
  const navigation = useNavigation();
  usePreventRemove(isOn, ({ data }) => ask(() => navigation.dispatch(data.action)));
};
