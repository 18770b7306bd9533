/** In seconds: how long what is let go would still go on by itself */
export const MOMENTUM = 0.1;

/**
 * Whether what is let go has been pulled down past the middle of its frame, or would still get
 * there by itself.
 */
export const isPulledAway = (way: number, pointsPerSecond: number, height: number) => {
  'worklet';
  return way > 0 && way + MOMENTUM * pointsPerSecond > height / 2;
};
