import { Alert } from 'react-native';

/** Answers each alert by its last button. */
export const agree = () =>
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => buttons?.at(-1)?.onPress?.());
