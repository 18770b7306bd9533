import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';

type Opening = { name: string; params?: object };

/**
 * While `isOn`, calls `ask` instead of leaving this screen, whether by button, gesture or browser.
 * `ask` gets a function that carries out what the doctor wanted. Whatever opens a screen that lies
 * further down, such as a notice, leaves nothing: that screen opens once more, above this one. Not so
 * once `isDone`: then this screen itself leads there.
 */
export const useBeforeLeaving = (
  isOn: boolean,
  ask: (leave: () => void) => void,
  isDone = () => false,
) => {
  const navigation = useNavigation();
  usePreventRemove(isOn, ({ data: { action } }) => {
    const { name, params } = { ...action.payload } as Partial<Opening>;
    const opensScreen = action.type === 'NAVIGATE' && name && name !== 'TabBar';
    if (opensScreen && !isDone()) navigation.dispatch(StackActions.push(name, params));
    else ask(() => navigation.dispatch(action));
  });
};
