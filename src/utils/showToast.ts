import Toast from 'react-native-toast-message';

/** How each looks stands in `ToastHost`. */
export type ToastType = 'success' | 'download' | 'error' | 'info';

/** The second line of the latest toast */
let latest: string | undefined;

export const showToast = (
  atTop: boolean,
  type: ToastType,
  text1: string,
  text2?: string,
  visibilityTime = 3000,
) => {
  latest = text2;
  Toast.show({ type, text1, text2, visibilityTime, position: atTop ? 'top' : 'bottom' });
};

/** Takes a toast back that isn't true any more; one that came after it stays. */
export const hideToast = (text2: string) => {
  if (latest === text2) Toast.hide();
};
