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

const isOnScreen = () => [...rooms].some(({ card, isLive }) => !card && isLive());

const goOn = () => {
  if (waiting && !isOnScreen()) {
    const go = waiting;
    waiting = undefined;
    go();
  }
};

/**
 * The video rooms that are open. Whoever is seen and heard in one always sees that he is: nothing
 * opens above it.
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
};
