import { Alert, type AlertButton, type AlertOptions } from 'react-native';

/** The system's alert; `alert.web.ts` is its twin for the browser, which has none. */
export const alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => {
  Alert.alert(title, message, buttons, options);
  // A phone's alert stays until it is answered.
  return () => {};
};
