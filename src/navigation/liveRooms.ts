import { translate } from '../i18n/i18n';
import { showToast } from '../utils/showToast';

type LiveRoom = {
  /** Whether others see and hear the doctor in it, or are about to */
  isLive: () => boolean;
  /** For a meeting above all screens, which can also be a small card */
  card?: { isFullScreen: () => boolean; shrink: () => void };
};

const rooms = new Set<LiveRoom>();
let waiting: (() => void) | undefined;
let lastThing: (() => void) | undefined;

const isOnScreen = () => [...rooms].some(({ card, isLive }) => !card && isLive());
const isAnywhere = () => [...rooms].some(({ isLive }) => isLive());

const goOn = () => {
  if (lastThing && !isAnywhere()) {
    const run = lastThing;
    lastThing = undefined;
    waiting = undefined;
    run();
  } else if (waiting && !isOnScreen()) {
    const go = waiting;
    waiting = undefined;
    go();
  }
};

/**
 * The video rooms that are open. Whoever is seen and heard in one always sees that he is: nothing
 * opens above it, and nothing but himself takes him out.
 */
export const liveRooms = {
  /** Returns what to call when it is closed. */
  open(room: LiveRoom) {
    rooms.add(room);
    return () => {
      rooms.delete(room);
      // The screen is only just closing.
      setTimeout(goOn);
    };
  },

  /** A meeting fills the window: whatever opened now would open unseen. */
  areAboveScreens: () => [...rooms].some(({ card }) => card?.isFullScreen()),

  /** For what the doctor himself has asked for */
  shrink() {
    for (const { card } of rooms) if (card?.isFullScreen()) card.shrink();
  },

  /** Goes there at once, or when the doctor has left the room; of several places only to the last. */
  makeWay(go: () => void) {
    if (isOnScreen()) {
      waiting = go;
      showToast(true, 'info', translate('Meeting.opensLater'));
    } else go();
  },

  /** For the end of the session, which closes every room: at once, or when the doctor has left them. */
  beforeSignIn(end: () => void) {
    if (isAnywhere()) {
      lastThing = end;
      showToast(true, 'info', translate('Meeting.signInLater'));
    } else end();
  },
};
