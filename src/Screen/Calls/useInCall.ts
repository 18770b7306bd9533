import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { translate } from '../../i18n/i18n';
import { type CallOnScreen, callsOnScreen } from '../../platform/calls/callsOnScreen';
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { systemCallScreen } from '../../platform/calls/systemCallScreen';
import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { twilioPhoneEmitter } from '../../platform/calls/twilioPhoneEmitter';
import { updateDataVoiceCall } from '../../store/actions';
import type { VoiceInfo } from '../../store/records';
import { store } from '../../store/store';
import { isIOS } from '../../utils/platform';

/** In milliseconds: how long the screen shows how a call has ended */
const LAST_WORD_TIME = 1000;
/** In milliseconds: the phone's call screen ignores a new name until it shows the call */
const DISPLAY_TIME = 500;

const voiceInfo = () => store.getState().voiceReducer.voiceInfo;
const update = (changes: Partial<VoiceInfo>) => void store.dispatch(updateDataVoiceCall(changes));

/** The doctor's own call. A second caller may be ringing meanwhile. */
const ownCall = (calls: readonly CallOnScreen[]) =>
  calls.findLast(({ isIncoming, isAnswered }) => isAnswered || !isIncoming);

const failureText = (message?: string) => {
  if (message === 'Busy Here') return translate('TwilioVoiceCallScreen.userBusy');
  if (message === 'Decline') return translate('TwilioVoiceCallScreen.userDecline');
  return '';
};

/** Keeps the shared voice state in step with the calls, and holds what the in-call buttons do. */
export const useInCall = () => {
  const [isSpeakerOn, setSpeakerOn] = useState(false);
  const call = useStore(callsOnScreen, ownCall);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);

  const sayLast = (status: string) => {
    update({ status });
    clearTimeout(hiding.current);
    hiding.current = setTimeout(() => {
      hiding.current = undefined;
      // A new call may have taken the screen by now.
      if (voiceInfo().status === status) update({ visible: false });
    }, LAST_WORD_TIME);
  };

  const hangUp = () => {
    const { callSid } = voiceInfo();
    if (callSid) TwilioPhone.endCall(callSid);
    systemCallScreen.endAllCalls();
    RNTwilioPhone.activeCall = null;
    setSpeakerOn(false);
    if (!hiding.current) sayLast(translate('TwilioVoiceCallScreen.endCalling'));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: everything is read when an event comes
  useEffect(() => {
    if (isIOS()) showRunningCall();
    const onDisconnected = () => {
      setSpeakerOn(false);
      update({ showTime: false, callSid: undefined });
      if (!hiding.current) update({ visible: false, status: '', toName: '' });
    };
    /** A call may end after the doctor has answered it, but before it is connected. */
    const onGivenUp = () => {
      if (callsOnScreen.getState().every(({ isOver }) => isOver)) onDisconnected();
    };
    const { addListener } = twilioPhoneEmitter;
    const subscriptions = [
      addListener('CallDisconnected', onDisconnected),
      addListener('CallDisconnectedError', onDisconnected),
      addListener('CallConnectFailure', ({ errorMessage }) => {
        setSpeakerOn(false);
        update({ callSid: undefined });
        sayLast(failureText(errorMessage));
      }),
      addListener('CallRinging', ({ callSid }) =>
        update({ status: translate('TwilioVoiceCallScreen.isRinging'), callSid }),
      ),
      ...(isIOS() ? iosListeners(onGivenUp) : androidListeners(hangUp)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return {
    isSpeakerOn,
    isMicrophoneOn: !call?.isMuted,
    activeSince: call?.activeSince,
    hangUp,
    toggleSpeaker() {
      TwilioPhone.toggleSpeaker(!isSpeakerOn);
      setSpeakerOn(!isSpeakerOn);
    },
    toggleMicrophone() {
      if (call) systemCallScreen.setMuted(call.uuid, !call.isMuted);
    },
  };
};

/** The app may have been opened during a call that was answered without it. */
const showRunningCall = () => {
  const { name, isAnswered, isOver, activeSince } = ownCall(callsOnScreen.getState()) ?? {};
  if (!isAnswered || isOver) return;
  const status = activeSince ? '' : translate('TwilioVoiceCallScreen.isConnecting');
  update({ visible: true, toName: name, showTime: !!activeSince, status });
};

const iosListeners = (onGivenUp: () => void) => [
  twilioPhoneEmitter.addListener('CancelledCallInvite', onGivenUp),
  systemCallScreen.on('endCall', onGivenUp),
  twilioPhoneEmitter.addListener('CallConnected', () => update({ showTime: true, status: '' })),
  systemCallScreen.on('answerCall', ({ callUUID }) =>
    update({
      visible: true,
      toName: callsOnScreen.find(callUUID)?.name,
      // Otherwise it would be that of whom the doctor called before.
      avatar: null,
      status: translate('TwilioVoiceCallScreen.isConnecting'),
    }),
  ),
  systemCallScreen.on('didDisplayIncomingCall', ({ localizedCallerName }) => {
    // During a call, the screen keeps the name of the one the doctor talks to.
    if (!voiceInfo().visible) update({ toName: localizedCallerName });
  }),
];

const androidListeners = (hangUp: () => void) => [
  twilioPhoneEmitter.addListener('CallInvite', ({ callSid, from = '', callerName }) => {
    const uuid = RNTwilioPhone.getCallUUID(callSid);
    const name = callerName || voiceInfo().callerName;
    if (!uuid || !name) return;
    setTimeout(() => systemCallScreen.updateDisplay(uuid, name, from), DISPLAY_TIME);
  }),
  systemCallScreen.on('endCall', hangUp),
];
