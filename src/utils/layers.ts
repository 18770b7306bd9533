import { isIOS } from './platform';
import { wait } from './wait';

/** A sheet or a dialog; `below` is the one from which it was opened. */
export type Layer = { below?: Layer; isClosing?: boolean };

/** How long an iPhone still moves a picker of its own out of sight after it has given the answer. */
const PICKER_CLOSING = 500;

/** Those on the screen, until the last trace of them is gone */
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
 * An iPhone opens and closes one thing at a time, always the topmost. Whatever else is asked for
 * meanwhile never shows, or stays as an invisible pane that takes every tap. So they take turns.
 */
export const layers = {
  enter: (layer: Layer) => void present.add(layer),
  leave(layer: Layer) {
    if (present.delete(layer)) for (const attempt of [...waiting]) attempt();
  },
  /** Opens or closes the layer once nothing is in its way. Returns what calls it off. */
  whenFree: (layer: Layer, move: () => void) =>
    when((other) => other === layer || isOver(layer, other), move),
};

/** Opens a picker or another screen of the phone's own, over whatever is open. */
export const openOverApp = async <Answer>(open: () => Promise<Answer>): Promise<Answer> => {
  if (!isIOS()) return open();
  // The sheet from which it was asked for may only now learn that it has to close.
  await wait(0);
  await new Promise<void>((resolve) => when((other) => !other.isClosing, resolve));
  const picker: Layer = {};
  layers.enter(picker);
  try {
    return await open();
  } finally {
    setTimeout(() => layers.leave(picker), PICKER_CLOSING);
  }
};
