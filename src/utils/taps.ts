type Box = { x: number; y: number };
type Thing = {
  parentElement: Thing | null;
  isConnected: boolean;
  getBoundingClientRect(): Box;
};
/** Times are those of `performance.now`. */
export type Tap = { target: Thing; x: number; y: number; time: number };

/**
 * In milliseconds: a tap so soon after something has appeared was meant for what was there before.
 */
const NEW = 350;
/** In points: how far apart two taps on the same place may be */
const FINGER = 32;
/**
 * In milliseconds: how long a tap is remembered, and how often we check whether its target is still
 * there
 */
const MEMORY = 10_000;
const LOOK = 50;

const appearances = new WeakMap<Thing, number>();
const repeating = new WeakSet<Thing>();
/** When what is on the screen last moved by itself */
let movedAt = -NEW;

let last: (Tap & { place: Box; goneAt?: number }) | undefined;
/**
 * Stays false with a screen reader, which presses buttons without a touch: those presses are always
 * meant.
 */
let isFingerUsed = false;
let watch: ReturnType<typeof setInterval> | undefined;

const isNewAt = (time: number) => (thing: Thing) => time - (appearances.get(thing) ?? -NEW) < NEW;

const around = (thing: Thing | null): Thing[] =>
  thing ? [thing, ...around(thing.parentElement)] : [];

/** Two taps on one button may hit different parts of it: its icon, its text, its edge. */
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

/** Notes the time at which the target of the last tap has gone or moved. */
const look = () => {
  if (!last || last.goneAt !== undefined || isInPlace(last)) return;
  last.goneAt = performance.now();
  clearInterval(watch);
};

/**
 * Whether this tap hits something that has just moved into the place of the last target, such as
 * the next row of a list after the first was deleted.
 */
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
 * Protects against taps that were meant for something else: whatever has only just appeared under
 * the finger (a screen, a sheet, an alert, the next row) or been moved there ignores them for a moment.
 */
export const taps = {
  /** Call this when an element, with everything in it, becomes visible. */
  appear: (thing: unknown) => void (thing && appearances.set(thing as Thing, performance.now())),

  /** Call this when something has pushed away what is on the screen, though nobody asked for it. */
  move: () => {
    movedAt = performance.now();
  },

  /**
   * For the `ref` of a button that is pressed several times in a row although each screen has its
   * own one, such as "back"
   */
  mayRepeat: (thing: unknown) => void (thing && repeating.add(thing as Thing)),

  /** Whether what lies there has only just appeared */
  isNew: (thing: unknown) => around(thing as Thing).some(isNewAt(performance.now())),

  isStray(tap: Tap) {
    isFingerUsed = true;
    const things = around(tap.target);
    const isStray =
      !things.some((thing) => repeating.has(thing)) &&
      (tap.time - movedAt < NEW || things.some(isNewAt(tap.time)) || isOnFollower(tap));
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

  /** The touch was no tap, for example the start of scrolling. */
  forget() {
    clearInterval(watch);
    last = undefined;
  },

  /**
   * For native alerts, whose taps we can't see. Returns a function that tells whether an answer
   * came too soon to be meant.
   */
  watchAlert() {
    const since = performance.now();
    return isFingerUsed ? () => performance.now() - since < NEW : undefined;
  },
};
