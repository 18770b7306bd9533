import { createStore } from 'zustand/vanilla';
import { translate } from '../i18n/i18n';
import { tell } from '../utils/tell';

type LiveRoom = {
  /** Whether others can see and hear the doctor there, or soon will */
  isLive: () => boolean;
  /** It lies above all screens and can be shrunk to a card. */
  isCard?: boolean;
};

/** How to shrink the meeting that covers all screens; absent while none does */
export const coveringMeeting = createStore<{ shrink?: () => void }>(() => ({}));

/** Whether a voice call covers all screens, as it does on an iPhone */
export const coveringCall = createStore(() => ({ isOpen: false }));

const rooms = new Set<LiveRoom>();
let waiting: (() => void) | undefined;
let lastThing: (() => void) | undefined;

const isOnScreen = () => [...rooms].some(({ isCard, isLive }) => !isCard && isLive());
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
 * The open video rooms. A doctor who is on camera must always see that he is, so no screen opens
 * above the room, and only he himself leaves it.
 */
export const liveRooms = {
  /** Returns the function to call when the room is closed. */
  open(room: LiveRoom) {
    rooms.add(room);
    return () => {
      rooms.delete(room);
      // After the screen has finished closing
      setTimeout(goOn);
    };
  },

  /** Whether the screen in front is one of them. */
  areOnScreen: isOnScreen,

  /** Whether a meeting covers all screens: a screen opened now wouldn't be seen. */
  areAboveScreens: () => !!coveringMeeting.getState().shrink,

  /** Makes the meeting a small card, because the doctor wants to see a screen below it. */
  shrink: () => coveringMeeting.getState().shrink?.(),

  /**
   * Runs a navigation now, or after the doctor has left the room. Of several that wait, only the
   * last one runs.
   */
  makeWay(go: () => void) {
    if (isOnScreen()) {
      waiting = go;
      tell(translate('Meeting.opensLater'));
    } else go();
  },

  /** Runs the end of the session, which closes all rooms, now or after the doctor has left them. */
  beforeSignIn(end: () => void) {
    if (isAnywhere()) lastThing = end;
    else end();
  },
};
