import { Vibration } from 'react-native';
import { logFailure } from '../../utils/logFailure';
import { newUUID } from '../../utils/newUUID';
import { isIOS } from '../../utils/platform';
import { withTimeout } from '../../utils/withTimeout';
import { callHost } from './callHost';
import { callsOnScreen } from './callsOnScreen';
import { showMissedCall } from './missedCallNotice';
import { obeyCallScreen } from './obeyCallScreen';
import {
  CallEndReason,
  type CallEntry,
  type CallParams,
  type CallScreenOptions,
  EventType,
  iosScreenEvents,
  screenEvents,
  type VoiceEvent,
  type VoicePayload,
  voiceEvents,
} from './records';
import { systemCallScreen } from './systemCallScreen';
import { TwilioPhone } from './TwilioPhone';
import { twilioPhoneEmitter } from './twilioPhoneEmitter';
import { uuidOfCall } from './uuidOfCall';

/** In milliseconds: shorter than a sign-out waits */
const TOKEN_TIME = 3000;

type FetchAccessToken = () => Promise<string | null | undefined>;

const UNKNOWN_CALLER = 'Bác sĩ';

/**
 * Connects the voice calls with the phone's call screen. Each side has its own id for a call: `sid`
 * and `uuid`.
 */
// biome-ignore lint/complexity/noStaticOnlyClass: the app's callers know it as a class
export class RNTwilioPhone {
  static calls: CallEntry[] = [];
  static deviceToken: string | null = null;
  /** The outgoing call whose ids aren't both known yet. */
  static activeCall: CallEntry | null = null;
  /** The call screen's id of the last call that the app placed. */
  static startedCall: string | null = null;
  /** The last outgoing call that rang. */
  static callID: string | null = null;
  static fetchAccessToken?: FetchAccessToken;

  /** Returns a function that removes the listeners again. */
  static initialize(
    options: CallScreenOptions,
    fetchAccessToken: FetchAccessToken,
    more = { requestPermissionsOnInit: true },
  ) {
    return RNTwilioPhone.initializeCallKeep(options, fetchAccessToken, more);
  }

  static initializeCallKeep(
    options: CallScreenOptions,
    fetchAccessToken: FetchAccessToken,
    { requestPermissionsOnInit } = { requestPermissionsOnInit: true },
  ) {
    RNTwilioPhone.fetchAccessToken = fetchAccessToken;
    if (isIOS() || requestPermissionsOnInit) {
      systemCallScreen.setUp(options).then(
        () => systemCallScreen.setAvailable(true),
        (failure) => logFailure('The call screen is not available', failure),
      );
    } else {
      systemCallScreen.registerPhoneAccount(options);
      systemCallScreen.registerAndroidEvents();
      systemCallScreen.setAvailable(true);
    }
    const removers = [RNTwilioPhone.listenTwilioPhone(), RNTwilioPhone.listenCallKeep()];
    return () => {
      for (const remove of removers) remove();
    };
  }

  /**
   * Shows the call at once, since a bad line leaves the doctor waiting for its token and its place.
   * Rejects where no call can be placed.
   */
  static async startCall(
    to: string,
    name: string,
    from?: string,
    params: Partial<CallParams> = {},
  ) {
    const handle = to.replace('BS', '').replace('BN', '');
    const uuid = systemCallScreen.startCall(newUUID(), handle, name, 'number');
    RNTwilioPhone.startedCall = uuid;
    RNTwilioPhone.activeCall = { uuid: null, sid: null, payload: null };
    const isHungUp = () => !RNTwilioPhone.activeCall || RNTwilioPhone.startedCall !== uuid;
    try {
      const accessToken = (await RNTwilioPhone.fetchAccessToken?.()) ?? undefined;
      if (isHungUp()) return;
      await TwilioPhone.startCall(accessToken, { to, ...(from && { from }), ...params });
    } catch (failure) {
      if (isHungUp()) return;
      systemCallScreen.reportCallEnded(uuid, CallEndReason.FAILED);
      // The caller of `startCall` shows what went wrong.
      callsOnScreen.remove(uuid);
      RNTwilioPhone.activeCall = null;
      throw failure;
    }
  }

  /**
   * Never fails: signing out waits for it. After the next sign-in it would keep the phone from ringing,
   * so it goes without an access token that takes long.
   */
  static async unregister() {
    const { deviceToken, fetchAccessToken } = RNTwilioPhone;
    if (!deviceToken || !fetchAccessToken) return;
    const accessToken = await withTimeout(TOKEN_TIME, fetchAccessToken()).catch(() => undefined);
    TwilioPhone.unregister(accessToken ?? undefined, deviceToken);
  }

  /** Never fails; tells whether the device rings from now on. */
  static async registerTwilioPhone(deviceToken: string) {
    RNTwilioPhone.deviceToken = deviceToken;
    try {
      const accessToken = await RNTwilioPhone.fetchAccessToken?.();
      // Another sign-in was quicker, and the phone rings by its token.
      if (RNTwilioPhone.deviceToken !== deviceToken) return false;
      return await TwilioPhone.register(accessToken ?? undefined, deviceToken);
    } catch (failure) {
      logFailure('This device is not registered for calls', failure);
      return false;
    }
  }

  /** `callerName` is shown for an incoming call whom no push has named. */
  static listenTwilioPhone(callerName?: string) {
    RNTwilioPhone.removeTwilioPhoneListeners();
    const on = (event: VoiceEvent, handler: (payload: VoicePayload) => void) =>
      twilioPhoneEmitter.addListener(event, handler);

    const subscriptions = [
      on(EventType.CallInvite, ({ callSid, from = '', callerName: invitedBy }) => {
        if (isIOS()) return;
        const uuid = uuidOfCall(callSid);
        RNTwilioPhone.addCall({ uuid, sid: callSid, payload: null });
        const name = invitedBy || callHost.callerName() || callerName || UNKNOWN_CALLER;
        systemCallScreen.showIncomingCall(uuid, from, name);
      }),
      on(
        EventType.CancelledCallInvite,
        ({ callSid, isElsewhere, missedAt, from, callerName: name }) => {
          const reason = isElsewhere ? CallEndReason.ANSWERED_ELSEWHERE : CallEndReason.MISSED;
          RNTwilioPhone.reportEnd(callSid, reason);
          // An iPhone has listed the call when its push came.
          if (missedAt && from && name && !isIOS())
            showMissedCall({ name, handle: from }, missedAt);
        },
      ),
      on(EventType.CallRinging, ({ callSid }) => {
        if (!RNTwilioPhone.activeCall) return;
        RNTwilioPhone.callID = callSid;
        RNTwilioPhone.completeActiveCall({ sid: callSid });
      }),
      on(EventType.CallConnected, ({ callSid }) => {
        Vibration.vibrate();
        const uuid = RNTwilioPhone.getCallUUID(callSid);
        if (!uuid) return;
        systemCallScreen.setCallActive(uuid);
        // Pressed while the call was still being set up, when there was nothing to mute or to hold.
        const { isMuted, isHeld } = callsOnScreen.find(uuid) ?? {};
        if (isMuted) TwilioPhone.toggleMuteCall(callSid, true);
        if (isHeld) TwilioPhone.toggleHoldCall(callSid, true);
      }),
      on(EventType.CallDisconnected, ({ callSid }) => {
        Vibration.vibrate();
        RNTwilioPhone.endOnScreen(callSid, CallEndReason.REMOTE_ENDED);
      }),
      on(EventType.CallDisconnectedError, ({ callSid }) => {
        RNTwilioPhone.reportEnd(callSid, CallEndReason.FAILED);
        RNTwilioPhone.dropActiveCall(CallEndReason.FAILED);
      }),
      on(EventType.CallConnectFailure, ({ callSid }) => {
        Vibration.vibrate();
        RNTwilioPhone.endOnScreen(callSid, CallEndReason.DECLINED_ELSEWHERE);
        RNTwilioPhone.dropActiveCall(CallEndReason.DECLINED_ELSEWHERE);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }

  /** The buttons of the call screen act on the calls. */
  static listenCallKeep() {
    RNTwilioPhone.removeCallKeepListeners();
    obeyCallScreen(RNTwilioPhone);
    return RNTwilioPhone.removeCallKeepListeners;
  }

  /** Removes all listeners, also those that the in-call screen has added. */
  static removeTwilioPhoneListeners() {
    for (const event of voiceEvents) twilioPhoneEmitter.removeAllListeners(event);
  }

  static removeCallKeepListeners() {
    for (const event of isIOS() ? [...iosScreenEvents, ...screenEvents] : screenEvents)
      systemCallScreen.off(event);
  }

  static addCall(call: CallEntry) {
    RNTwilioPhone.calls.push(call);
  }

  static removeCall(uuid: string) {
    const index = RNTwilioPhone.calls.findIndex((call) => call.uuid === uuid);
    if (index >= 0) RNTwilioPhone.calls.splice(index, 1);
  }

  static getCallUUID(sid: string) {
    return RNTwilioPhone.calls.find((call) => call.sid === sid)?.uuid ?? null;
  }

  static getCallSid(uuid: string) {
    return RNTwilioPhone.calls.find((call) => call.uuid === uuid)?.sid ?? null;
  }

  /** The two ids of an outgoing call arrive in either order. */
  static completeActiveCall(id: Partial<CallEntry>) {
    if (!RNTwilioPhone.activeCall) return;
    const call = { ...RNTwilioPhone.activeCall, ...id };
    const isComplete = call.uuid && call.sid;
    if (isComplete) RNTwilioPhone.addCall(call);
    RNTwilioPhone.activeCall = isComplete ? null : call;
  }

  /** Returns whether the call was known. */
  private static reportEnd(sid: string, reason: CallEndReason) {
    const uuid = RNTwilioPhone.getCallUUID(sid);
    if (!uuid) return false;
    systemCallScreen.reportCallEnded(uuid, reason);
    RNTwilioPhone.removeCall(uuid);
    return true;
  }

  /** A call that ended before it rang has no entry, yet it is on the screen. */
  private static dropActiveCall(reason: CallEndReason) {
    const uuid = RNTwilioPhone.activeCall?.uuid;
    if (uuid) systemCallScreen.reportCallEnded(uuid, reason);
    RNTwilioPhone.activeCall = null;
  }

  private static endOnScreen(sid: string, reason: CallEndReason) {
    if (RNTwilioPhone.reportEnd(sid, reason) || isIOS()) return;
    try {
      systemCallScreen.endAllCalls();
    } catch {
      // The call had already ended.
    }
  }
}
