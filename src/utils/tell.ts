import Toast from 'react-native-toast-message';
import { speak } from './speak';

export type ToastOptions = {
  /** A second line */
  more?: string;
  at?: 'top' | 'bottom';
  /** As wide as its text: for what goes without saying */
  isSmall?: boolean;
  /** In milliseconds */
  time?: number;
};

/** The second line of the latest message */
let latest: string | undefined;

/**
 * Says something for some seconds, in the way of nothing else. Good and bad news look alike, so the
 * words have to say which it is.
 */
export const tell = (
  text: string,
  { more, at = 'top', isSmall = false, time = 3000 }: ToastOptions = {},
) => {
  latest = more;
  speak(more ? `${text}. ${more}` : text);
  const type = isSmall ? 'small' : 'message';
  Toast.show({ type, text1: text, text2: more, visibilityTime: time, position: at });
};

/** Takes a message back that isn't true any more; one that came after it stays. */
export const takeBack = (more: string) => {
  if (latest === more) Toast.hide();
};
