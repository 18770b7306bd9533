import { isIOS } from '../../utils/platform';
import { callButtons, callScreenEmitter, callsOnScreen } from './callsOnScreen';
import { showMissedCall } from './missedCallNotice';
import {
  CallEndReason,
  type CallScreenEvents,
  type CallScreenOptions,
  type Subscription,
} from './records';

/**
 * The call screen of an app whose calls no phone shows: a panel, which needs neither an account nor
 * a permission.
 */
export const appCallScreen = {
  async setUp(_options: CallScreenOptions) {},
  registerPhoneAccount(_options: CallScreenOptions) {},
  registerAndroidEvents() {},
  setAvailable(_available: boolean) {},
  /** Asks the doctor for what a phone's own call screen needs of him. */
  async askForAccess(_options: CallScreenOptions) {},

  /** Returns the id under which the screen knows the call. */
  startCall(uuid: string, handle: string, name: string, _handleType: 'number') {
    callsOnScreen.add({ uuid, handle, name, isIncoming: false });
    callScreenEmitter.emit('didReceiveStartCallAction', { handle, callUUID: uuid });
    return uuid;
  },
  showIncomingCall(
    uuid: string,
    handle: string,
    callerName: string,
    payload: Record<string, unknown> = {},
  ) {
    callsOnScreen.add({ uuid, handle, name: callerName, isIncoming: true });
    if (!isIOS()) return;
    const event = { callUUID: uuid, payload: { ...payload }, localizedCallerName: callerName };
    callScreenEmitter.emit('didDisplayIncomingCall', event);
  },
  updateDisplay: (uuid: string, name: string, handle: string) =>
    callsOnScreen.change(uuid, { name, handle }),
  setMuted: callButtons.mute,
  setCallActive: (uuid: string) =>
    callsOnScreen.change(uuid, { isAnswered: true, activeSince: Date.now() }),
  reportCallEnded(uuid: string, reason: CallEndReason) {
    const call = callsOnScreen.find(uuid);
    if (call?.isInApp && reason === CallEndReason.MISSED) showMissedCall(call);
    callsOnScreen.close(uuid);
  },
  /** The calls close first, so that a listener that ends all calls again finds none. */
  endAllCalls() {
    const open = callsOnScreen.getState().filter(({ isOver }) => !isOver);
    for (const { uuid } of open) callsOnScreen.close(uuid);
    for (const { uuid } of open) callScreenEmitter.emit('endCall', { callUUID: uuid });
  },

  on: <Event extends keyof CallScreenEvents>(
    event: Event,
    handler: (payload: CallScreenEvents[Event]) => void,
  ): Subscription => callScreenEmitter.addListener(event, handler),
  /** Drops every listener of the event. */
  off: (event: keyof CallScreenEvents) => callScreenEmitter.removeAllListeners(event),
};
