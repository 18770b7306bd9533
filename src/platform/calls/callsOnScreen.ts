import { createStore } from 'zustand/vanilla';
import { createEmitter } from '../../utils/createEmitter';
import { deviceTurns } from '../media/deviceTurns';
import { shownByPhone } from '../media/shownByPhone';
import type { CallScreenEvents } from './records';

export type CallOnScreen = {
  uuid: string;
  handle: string;
  name: string;
  isIncoming: boolean;
  isAnswered: boolean;
  /** When the talk began. */
  activeSince?: number;
  isMuted: boolean;
  isHeld: boolean;
  isOver: boolean;
  /** The app draws it, since no phone's own call screen does. */
  isInApp: boolean;
  /** A notice rings for it while the app can't be seen. */
  ringsOutside?: boolean;
};

/** In milliseconds: how long the panel shows how a call has ended */
const LAST_WORD_TIME = 1500;

export const callScreenEmitter = createEmitter<CallScreenEvents>();

const calls = createStore<readonly CallOnScreen[]>(() => []);

/** The doctor talks, or will as soon as he is answered. */
export const isUnderWay = ({ isIncoming, isAnswered, isOver }: CallOnScreen) =>
  !isOver && (isAnswered || !isIncoming);

const isHeard = (call: CallOnScreen) => isUnderWay(call) && !call.isHeld;

const isOnPhoneScreen = ({ isInApp, isOver }: CallOnScreen) => !isInApp && !isOver;

calls.subscribe((open) => {
  deviceTurns.setOnPhone(open.some(isHeard));
  shownByPhone.setState(open.some(isOnPhoneScreen), true);
});

const replace = (next: (open: readonly CallOnScreen[]) => readonly CallOnScreen[]) =>
  calls.setState(next, true);

/** All current calls, on the phone's own screen or in the app's panel */
export const callsOnScreen = {
  ...calls,
  /** A call that isn't over. */
  find: (uuid: string) => calls.getState().find((call) => call.uuid === uuid && !call.isOver),
  add(call: Pick<CallOnScreen, 'uuid' | 'handle' | 'name' | 'isIncoming'> & { isInApp?: boolean }) {
    const fresh = {
      isAnswered: false,
      isMuted: false,
      isHeld: false,
      isOver: false,
      isInApp: true,
    };
    replace((open) => [...open, { ...fresh, ...call }]);
  },
  change: (uuid: string, changes: Partial<CallOnScreen>) =>
    replace((open) => open.map((call) => (call.uuid === uuid ? { ...call, ...changes } : call))),
  /** Removes a call at once, without showing how it has ended. */
  remove: (uuid: string) => replace((open) => open.filter((call) => call.uuid !== uuid)),
  /** Ends a call. One that wasn't answered here disappears at once. */
  close(uuid: string) {
    const call = callsOnScreen.find(uuid);
    if (!call) return;
    if (call.isIncoming && !call.isAnswered) {
      callsOnScreen.remove(uuid);
      return;
    }
    callsOnScreen.change(uuid, { isOver: true });
    setTimeout(() => callsOnScreen.remove(uuid), LAST_WORD_TIME);
  },
};

/** The buttons of the panel. */
export const callButtons = {
  answer(callUUID: string) {
    callsOnScreen.change(callUUID, { isAnswered: true });
    callScreenEmitter.emit('answerCall', { callUUID });
  },
  end(callUUID: string) {
    callsOnScreen.close(callUUID);
    callScreenEmitter.emit('endCall', { callUUID });
  },
  mute(callUUID: string, muted: boolean) {
    callsOnScreen.change(callUUID, { isMuted: muted });
    callScreenEmitter.emit('didPerformSetMutedCallAction', { callUUID, muted });
  },
  hold(callUUID: string, hold: boolean) {
    callsOnScreen.change(callUUID, { isHeld: hold });
    callScreenEmitter.emit('didToggleHoldCallAction', { callUUID, hold });
  },
  sendDigits: (callUUID: string, digits: string) =>
    callScreenEmitter.emit('didPerformDTMFAction', { callUUID, digits }),
};
