import { Alert, type AlertButton, type AlertOptions } from 'react-native';
import { taps } from './taps';

const OK: AlertButton[] = [{ text: 'OK' }];

/** The system's alert; `alert.web.ts` is its twin for the browser, which has none. */
export const alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => {
  /** Answered by the second tap on what it covers, it comes again. */
  const unlessStray = ({ onPress, ...button }: AlertButton): AlertButton => ({
    ...button,
    onPress: (text) => (taps.isJustOver() ? show() : onPress?.(text as never)),
  });
  const show = () =>
    Alert.alert(
      title,
      message,
      taps.isJustOver() ? (buttons ?? OK).map(unlessStray) : buttons,
      options,
    );
  show();
  // A phone's alert stays until it is answered.
  return () => {};
};
