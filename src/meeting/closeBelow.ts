import { onBackPress } from '../utils/onBackPress';

/**
 * Nothing changes unseen below a meeting in front: the phone's back button does nothing until the
 * returned function is called.
 */
export const closeBelow = (_layer: unknown) => onBackPress(() => {});
