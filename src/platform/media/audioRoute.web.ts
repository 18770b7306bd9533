import type { Sound } from './openSound';

/** A browser has one way out for all sound, and the user chooses it there. */
export const audioRoute = {
  hasEarpiece: false,
  open(_sound: Sound) {},
  release() {},
  activate() {},
  deactivate() {},
};
