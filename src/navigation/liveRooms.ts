import { translate } from '../i18n/i18n';
import { showToast } from '../utils/showToast';

type LiveRoom =
  /** A screen, in which others may see and hear the doctor now */
  | { isLive: () => boolean }
  /** A meeting that fills the window, and can also be a small card */
  | { shrink: () => void };

const rooms = new Set<LiveRoom>();
let waiting: (() => void) | undefined;

/**
 * The video rooms in front. Whoever is seen and heard in one always sees that he is: nothing opens
 * above it.
 */
export const liveRooms = {
  /** Returns what to call when it is closed. */
  open(room: LiveRoom) {
    rooms.add(room);
    return () => {
      rooms.delete(room);
      const next = waiting;
      waiting = undefined;
      // The screen is only just closing.
      if (next) setTimeout(() => liveRooms.makeWay(next));
    };
  },

  /** A meeting fills the window: whatever opened now would open unseen. */
  areAboveScreens: () => [...rooms].some((room) => 'shrink' in room),

  /** For what the doctor himself has asked for */
  shrink() {
    for (const room of rooms) if ('shrink' in room) room.shrink();
  },

  /** Goes there at once, or when the doctor has left the room; of several places only to the last. */
  makeWay(go: () => void) {
    if ([...rooms].some((room) => 'isLive' in room && room.isLive())) {
      waiting = go;
      showToast(true, 'info', translate('Meeting.opensLater'));
    } else go();
  },
};
