import { onBackPress } from '../utils/onBackPress';

/**
 * Disables the phone's back button while a meeting covers the screens, so that no hidden screen
 * closes. Returns a function that ends this.
 */
export const closeBelow = () => onBackPress(() => {});
