import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';

type Opening = { name: string; params?: object };

/**
 * While `isOn`, calls `ask` instead of leaving this screen, whether by button, gesture or browser.
 * `ask` gets a function that carries out what the doctor wanted. Whatever opens a screen that lies
 * further down, such as a notice, leaves nothing: that screen opens once more, above this one. Once
 * `isDone`, this screen itself leads away, and nothing is asked.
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
    const leave = () => navigation.dispatch(action);
    if (isDone()) leave();
    else if (opensScreen) navigation.dispatch(StackActions.push(name, params));
    else ask(leave);
  });
};
