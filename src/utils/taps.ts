type Box = { x: number; y: number };
type Thing = {
  parentElement: Thing | null;
  isConnected: boolean;
  getBoundingClientRect(): Box;
};
/** Times are those of `performance.now`. */
export type Tap = { target: Thing; x: number; y: number; time: number };

/** Nobody has read what has appeared since, or meant it. Whoever reads first never notices. */
const NEW = 350;
/** How far apart a finger lands that wants to hit the same place twice */
const FINGER = 32;
/** How long a tap is remembered, and how often it is looked whether its target is still there */
const MEMORY = 10_000;
const LOOK = 50;

const appearances = new WeakMap<Thing, number>();
const repeating = new WeakSet<Thing>();

let last: (Tap & { place: Box; goneAt?: number }) | undefined;
/** Whoever uses a screen reader presses buttons without touching them, and knows what he presses. */
let isFingerUsed = false;
let watch: ReturnType<typeof setInterval> | undefined;

const around = (thing: Thing | null): Thing[] =>
  thing ? [thing, ...around(thing.parentElement)] : [];

/** What is hit is often a part of a button: its picture, its words, its edge. */
const isSameThing = (one: Thing, other: Thing) => {
  const parts = around(other).slice(0, 3);
  return around(one)
    .slice(0, 3)
    .some((part) => parts.includes(part));
};

const isInPlace = ({ target, place }: { target: Thing; place: Box }) => {
  if (!target.isConnected) return false;
  const { x, y } = target.getBoundingClientRect();
  return Math.hypot(x - place.x, y - place.y) < FINGER / 2;
};

/** Since when something else is where the last tap has hit, as far as it is known */
const look = () => {
  if (!last || last.goneAt !== undefined || isInPlace(last)) return;
  last.goneAt = performance.now();
  clearInterval(watch);
};

/** The row that was hit has gone, and the next one has moved up under the finger. */
const isOnFollower = ({ target, x, y, time }: Tap) => {
  look();
  return (
    last?.goneAt !== undefined &&
    time - last.goneAt < NEW &&
    Math.hypot(x - last.x, y - last.y) < FINGER &&
    !isSameThing(target, last.target)
  );
};

/**
 * All taps of the app. What has only just appeared under the finger takes none: a screen, a sheet, an
 * alert, the next row. It counts how long it has been there itself, however long it took to come.
 */
export const taps = {
  /** Something is seen from now on, with all that is in it. */
  appear: (thing: unknown) => void (thing && appearances.set(thing as Thing, performance.now())),

  /** For the `ref` of what is pressed several times in a row although each time it is another one: "back" */
  mayRepeat: (thing: unknown) => void (thing && repeating.add(thing as Thing)),

  isStray(tap: Tap) {
    isFingerUsed = true;
    const things = around(tap.target);
    const isNew = (thing: Thing) => tap.time - (appearances.get(thing) ?? -NEW) < NEW;
    const isStray =
      !things.some((thing) => repeating.has(thing)) && (things.some(isNew) || isOnFollower(tap));
    if (!isStray) taps.remember(tap);
    return isStray;
  },

  remember(tap: Tap) {
    clearInterval(watch);
    last = { ...tap, place: tap.target.getBoundingClientRect() };
    watch = setInterval(() => {
      if (performance.now() - tap.time > MEMORY) taps.forget();
      else look();
    }, LOOK);
  },

  /** The finger went on, to scroll for one. */
  forget() {
    clearInterval(watch);
    last = undefined;
  },

  /** For the phone's own alerts, whose taps nobody sees here. Tells whether one from now on is stray. */
  watchAlert() {
    const since = performance.now();
    return isFingerUsed ? () => performance.now() - since < NEW : undefined;
  },
};
