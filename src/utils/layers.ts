import { isIOS } from './platform';
import { wait } from './wait';

/** A sheet or dialog; `below` is the one that it was opened from. */
export type Layer = { below?: Layer; isClosing?: boolean };

/** In milliseconds: how long an iPhone's own picker takes to open, and to close after its answer */
const PICKER_MOVING = 500;

/** Layers on the screen, including those whose closing animation still runs */
const present = new Set<Layer>();
const waiting = new Set<() => void>();

const isOver = (layer: Layer, other: Layer): boolean =>
  layer.below === other || (!!layer.below && isOver(layer.below, other));

const when = (isTime: (other: Layer) => boolean, move: () => void) => {
  const attempt = () => {
    if (![...present].every(isTime)) return;
    waiting.delete(attempt);
    move();
  };
  waiting.add(attempt);
  attempt();
  return () => void waiting.delete(attempt);
};

/**
 * An iPhone can open or close only one modal at a time, and only the topmost. A second request
 * meanwhile is ignored, or leaves an invisible layer that blocks all taps. So modals wait for their
 * turn here.
 */
export const layers = {
  enter: (layer: Layer) => void present.add(layer),
  leave(layer: Layer) {
    if (present.delete(layer)) for (const attempt of [...waiting]) attempt();
  },
  /**
   * Calls `move` to open or close the layer once no other layer is in the way. Returns a function
   * that cancels it.
   */
  whenFree: (layer: Layer, move: () => void) =>
    when((other) => other === layer || isOver(layer, other), move),
};

/** Opens one of the phone's own screens, such as the photo picker, above whatever is open. */
export const openOverApp = async <Answer>(open: () => Promise<Answer>): Promise<Answer> => {
  if (!isIOS()) return open();
  // Give the sheet that contains the pressed button time to begin closing.
  await wait(0);
  await new Promise<void>((resolve) => when((other) => !other.isClosing, resolve));
  // Of two pickers that open at once, after a double tap, one would never give its answer.
  const picker: Layer = { isClosing: true };
  setTimeout(() => {
    picker.isClosing = false;
  }, PICKER_MOVING);
  layers.enter(picker);
  try {
    return await open();
  } finally {
    setTimeout(() => layers.leave(picker), PICKER_MOVING);
  }
};
