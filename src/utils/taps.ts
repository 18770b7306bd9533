type Thing = { parentElement: Thing | null };
export type Tap = { target: Thing; x: number; y: number; time: number };

/** Nobody has read what has opened since: whoever taps again means what he saw before. */
const DOUBLE_TAP = 500;
/** How far apart a finger lands that wants to hit the same place twice */
const FINGER = 32;

let last: Tap | undefined;
let lastSeen = 0;

const isClose = ({ x, y, time }: Tap, former: Tap) =>
  time - former.time < DOUBLE_TAP && Math.hypot(x - former.x, y - former.y) < FINGER;

/** What is hit is often a part of a button: its picture, its words, its edge. */
const partsAround = (thing: Thing) => [
  thing,
  thing.parentElement,
  thing.parentElement?.parentElement,
];

const isSameThing = (one: Thing, other: Thing) => {
  const around = partsAround(other);
  return partsAround(one).some((part) => part && around.includes(part));
};

/** All taps of the app: each counts for what was there when the finger first came down. */
export const taps = {
  /**
   * Whether this is the second tap of a double one, and what the first hit has made way for something
   * else: a new screen, a sheet, the next row. A mouse knows by itself what a double click is.
   */
  isStray(tap: Tap, isDouble = !!last && isClose(tap, last)) {
    const isStray = isDouble && !!last && !isSameThing(last.target, tap.target);
    last = isStray && last ? { ...tap, target: last.target } : tap;
    lastSeen = Date.now();
    return isStray;
  },
  /** The finger went on, to scroll for one. */
  forget() {
    last = undefined;
  },
  /** For the phone's own alerts, whose taps nobody sees here. */
  isJustOver: () => Date.now() - lastSeen < DOUBLE_TAP,
};
