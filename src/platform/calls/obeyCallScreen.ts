/*
 * Passes what happens on the call screen on to the voice calls. Each event names a call by its
 * `callUUID`, which `phone` translates into the sid that `TwilioPhone` works with. Answering,
 * holding and sending digits do nothing while a call has no sid; muting and ending also work
 * before that.
 */
import { Vibration } from 'react-native';
import { isIOS } from '../../utils/platform';
import { callHost } from './callHost';
import type { RNTwilioPhone } from './RNTwilioPhone';
import { systemCallScreen } from './systemCallScreen';
import { TwilioPhone } from './TwilioPhone';

/** Does to the calls what the doctor does on the phone's call screen. */
export const obeyCallScreen = (phone: typeof RNTwilioPhone) => {
  const { on } = systemCallScreen;
  const withSid = (callUUID: string, act: (sid: string) => void) => {
    const sid = phone.getCallSid(callUUID);
    if (sid) act(sid);
  };

  if (isIOS()) {
    on('didDisplayIncomingCall', ({ callUUID, payload: { aps: _, ...payload } }) =>
      phone.addCall({ uuid: callUUID, sid: String(payload.twi_call_sid), payload }),
    );
    on('didResetProvider', () => TwilioPhone.deactivateAudio());
    on('didActivateAudioSession', () => TwilioPhone.activateAudio());
    on('didDeactivateAudioSession', () => TwilioPhone.deactivateAudio());
  }
  on('didReceiveStartCallAction', (action) => {
    // While `activeCall` is set, the action belongs to the call being placed, which gets its uuid
    // here. Any other action goes to the host as a call back, unless it only repeats
    // `startedCall`.
    if (phone.activeCall) phone.completeActiveCall({ uuid: action.callUUID });
    else if (action.callUUID !== phone.startedCall) callHost.onCallBack(action);
  });
  on('answerCall', ({ callUUID }) => withSid(callUUID, TwilioPhone.acceptCallInvite));
  on('endCall', ({ callUUID }) => {
    Vibration.vibrate();
    // Comes before `removeCall`, because it still looks up the sid by `callUUID`.
    endCall(phone, callUUID);
    phone.removeCall(callUUID);
  });
  on('didPerformSetMutedCallAction', ({ callUUID, muted }) =>
    // Before it rings, a call that was placed has no sid.
    TwilioPhone.toggleMuteCall(phone.getCallSid(callUUID) ?? undefined, muted),
  );
  on('didToggleHoldCallAction', ({ callUUID, hold }) =>
    withSid(callUUID, (sid) => TwilioPhone.toggleHoldCall(sid, hold)),
  );
  on('didPerformDTMFAction', ({ callUUID, digits }) =>
    withSid(callUUID, (sid) => TwilioPhone.sendDigits(sid, digits)),
  );
};

const endCall = (phone: typeof RNTwilioPhone, callUUID: string) => {
  const sid = phone.getCallSid(callUUID);
  if (sid) TwilioPhone.endCall(sid);
  else if (callUUID === phone.startedCall) {
    // It doesn't ring yet.
    TwilioPhone.endCall();
    // Otherwise a start action that comes late would still complete the call that has just been
    // ended.
    phone.activeCall = null;
  } else if (phone.callID) {
    TwilioPhone.endCall(phone.callID);
    // Cleared so that a further `endCall` without a sid doesn't end the same call again.
    phone.callID = null;
  }
};
