import { createEmitter } from './createEmitter';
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
};

/** So long the panel shows how a call has ended. */
const LAST_WORD_TIME = 1500;

export const callScreenEmitter = createEmitter<CallScreenEvents>();

let calls: readonly CallOnScreen[] = [];
const listeners = new Set<() => void>();

const set = (next: readonly CallOnScreen[]) => {
  calls = next;
  for (const listener of listeners) listener();
};

/** What the app's own call panel shows. */
export const callsOnScreen = {
  current: () => calls,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  add: (call: Pick<CallOnScreen, 'uuid' | 'handle' | 'name' | 'isIncoming'>) =>
    set([...calls, { ...call, isAnswered: false, isMuted: false, isHeld: false, isOver: false }]),
  change: (uuid: string, changes: Partial<CallOnScreen>) =>
    set(calls.map((call) => (call.uuid === uuid ? { ...call, ...changes } : call))),
  /** A call that nobody answered here leaves at once. */
  close(uuid: string) {
    const call = calls.find((candidate) => candidate.uuid === uuid);
    if (!call || call.isOver) return;
    const leave = () => set(calls.filter((candidate) => candidate.uuid !== uuid));
    if (call.isIncoming && !call.isAnswered) {
      leave();
      return;
    }
    callsOnScreen.change(uuid, { isOver: true });
    setTimeout(leave, LAST_WORD_TIME);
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
