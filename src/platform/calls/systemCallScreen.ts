import { isIOS } from '../../utils/platform';
import { callScreenEmitter, callsOnScreen } from './callsOnScreen';
import type { CallEndReason, CallScreenEvents, CallScreenOptions, Subscription } from './records';

/**
 * Stands where a phone has its own call screen: the app shows these calls in a panel, which needs
 * neither an account nor a permission of the phone.
 */
export const systemCallScreen = {
  async setUp(_options: CallScreenOptions) {},
  registerPhoneAccount(_options: CallScreenOptions) {},
  registerAndroidEvents() {},
  setAvailable(_available: boolean) {},

  startCall(uuid: string, handle: string, name: string, _handleType: 'number') {
    callsOnScreen.add({ uuid, handle, name, isIncoming: false });
    callScreenEmitter.emit('didReceiveStartCallAction', { handle, callUUID: uuid });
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
  setCallActive: (uuid: string) =>
    callsOnScreen.change(uuid, { isAnswered: true, activeSince: Date.now() }),
  reportCallEnded: (uuid: string, _reason: CallEndReason) => callsOnScreen.close(uuid),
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
