import { useNavigation } from '@react-navigation/native';

/** Closes the picker and hands the choice to the form below it. Ignores a second tap. */
export const usePickerAnswer = <Choice extends unknown[]>(onSet: (...choice: Choice) => void) => {
  const navigation = useNavigation();
  return (...choice: Choice) => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    onSet(...choice);
  };
};
