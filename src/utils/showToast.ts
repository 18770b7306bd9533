import Toast from 'react-native-toast-message';

/** `success` and `download` have layouts of their own in `ToastHost`. */
export type ToastType = 'success' | 'download' | 'error' | 'info';

export const showToast = (
  atTop: boolean,
  type: ToastType,
  text1: string,
  text2?: string,
  visibilityTime = 3000,
) => Toast.show({ type, text1, text2, visibilityTime, position: atTop ? 'top' : 'bottom' });
