import { followFront } from '../utils/focusInFront.web';

/**
 * Keeps the keyboard in a meeting while that covers the screens. Returns a function that ends this.
 * (The browser's back button is ignored while an `aria-modal` element is open, see
 * `useBrowserHistory`.)
 */
export const closeBelow = () => {
  followFront();
  return followFront;
};
