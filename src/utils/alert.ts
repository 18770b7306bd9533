import type { AlertButton, AlertOptions } from 'react-native';
import { systemAlert } from './systemAlert';
import { taps } from './taps';

const OK: AlertButton[] = [{ text: 'OK' }];

/** The system's alert; `alert.web.ts` is its twin for the browser, which has none. */
export const alert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => {
  const show = () => {
    const isStray = taps.watchAlert();
    /** Shows the alert again if a tap meant for the screen below has answered it. */
    const unlessStray = ({ onPress, ...button }: AlertButton): AlertButton => ({
      ...button,
      onPress: (text) => (isStray?.() ? show() : onPress?.(text as never)),
    });
    systemAlert(title, message, isStray ? (buttons ?? OK).map(unlessStray) : buttons, options);
  };
  show();
  // A native alert can't be closed by the app.
  return () => {};
};
