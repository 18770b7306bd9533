import { DeviceEventEmitter } from 'react-native';
import RNCallKeep, { type Events, type EventsPayload } from 'react-native-callkeep';
import { appCallScreen } from './appCallScreen';
import { callButtons, callScreenEmitter, callsOnScreen } from './callsOnScreen';
import { CallEndReason } from './records';

type Handlers = { [Event in Events]?: (payload: EventsPayload[Event]) => void };

/**
 * In milliseconds: how long a call that was started from the phone's history may take until the app
 * has placed it
 */
const HISTORY_TIME = 10_000;

/**
 * A call that the doctor has started from the phone's own history. The phone shows it before the
 * app has placed it.
 */
let callFromHistory: { callUUID: string; handle: string } | undefined;

/** Returns the id under which the phone already shows this call. */
export const takeCallFromHistory = (handle: string) => {
  const call = callFromHistory;
  if (call?.handle !== handle) return undefined;
  callFromHistory = undefined;
  return call.callUUID;
};

const waitForPlacing = (call: typeof callFromHistory & object) => {
  callFromHistory = call;
  setTimeout(() => {
    if (callFromHistory !== call) return;
    callFromHistory = undefined;
    RNCallKeep.reportEndCallWithUUID(call.callUUID, CallEndReason.FAILED);
  }, HISTORY_TIME);
};

/**
 * Applies what happens on the phone's call screen to the app's own list. Events that repeat what
 * the app knows are ignored.
 */
const handlers: Handlers = {
  didReceiveStartCallAction({ handle, callUUID = '' }) {
    if (callsOnScreen.find(callUUID)) return;
    if (callUUID) waitForPlacing({ callUUID, handle });
    callScreenEmitter.emit('didReceiveStartCallAction', { handle, callUUID });
  },
  /**
   * An iPhone shows the call of a push by itself, also before the app has started. It gives no
   * payload where it has refused the call, as nobody is signed in.
   */
  didDisplayIncomingCall({ callUUID, handle, localizedCallerName, payload, errorCode }) {
    const uuid = callUUID.toLowerCase();
    if (errorCode === 'CallUUIDAlreadyExists') return;
    // The doctor doesn't want to be disturbed, or not by this caller.
    if (errorCode) callsOnScreen.close(uuid);
    else if (payload && !callsOnScreen.find(uuid)) {
      appCallScreen.showIncomingCall(uuid, handle, localizedCallerName, { ...payload });
      callsOnScreen.change(uuid, { isInApp: false });
    }
  },
  createIncomingConnectionFailed: ({ callUUID }) =>
    callsOnScreen.change(callUUID, { isInApp: true }),
  answerCall({ callUUID }) {
    if (callsOnScreen.find(callUUID)?.isAnswered === false) callButtons.answer(callUUID);
  },
  endCall({ callUUID }) {
    if (callsOnScreen.find(callUUID)) callButtons.end(callUUID);
  },
  didPerformSetMutedCallAction({ callUUID, muted }) {
    if (callsOnScreen.find(callUUID)?.isMuted === !muted) callButtons.mute(callUUID, muted);
  },
  didToggleHoldCallAction({ callUUID, hold }) {
    if (callsOnScreen.find(callUUID)?.isHeld === !hold) callButtons.hold(callUUID, hold);
  },
  didPerformDTMFAction: ({ callUUID, digits }) => callButtons.sendDigits(callUUID, digits),
  didResetProvider: () => callScreenEmitter.emit('didResetProvider', undefined),
  didActivateAudioSession: () => callScreenEmitter.emit('didActivateAudioSession', undefined),
  didDeactivateAudioSession: () => callScreenEmitter.emit('didDeactivateAudioSession', undefined),
};

let isHearing = false;

/** Once in a process; also hears what happened before the app could listen. */
export const hearPhoneScreen = () => {
  if (isHearing) return;
  isHearing = true;
  for (const [event, handler] of Object.entries(handlers))
    RNCallKeep.addEventListener(event as Events, handler as (payload: unknown) => void);
  RNCallKeep.addEventListener('didLoadWithEvents', (events) => {
    RNCallKeep.clearInitialEvents();
    for (const { name, data } of events) DeviceEventEmitter.emit(name, data);
  });
};
