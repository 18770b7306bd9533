import type { Handset } from '../Handset.ts';
import { ask } from './permissions.ts';
import type { NativeHost } from './records.ts';

type Shown = { uuid: string; name: string; isActive: boolean };
type Event = { name: string; data: object };

/** What outlives the app: the calls that the phone shows, and what it couldn't tell a closed app. */
type Calls = { shown: Shown[]; missed: Record<string, Event[]>; isAllowed: boolean };

const callsOf = new WeakMap<Handset, Calls>();

const callsOn = (phone: Handset) => {
  const calls = callsOf.get(phone) ?? {
    shown: [],
    missed: {},
    // An Android phone shows an app's calls only once the doctor has allowed it.
    isAllowed: phone.platform === 'ios',
  };
  callsOf.set(phone, calls);
  return calls;
};

/** The voice server's id of a call that rings */
export const sidOf = (uuid: string) => `CA${uuid.replaceAll('-', '')}`;

/** The phone's own call screen, in the doctor's hands. */
export const callScreenOf = (phone: Handset) => ({
  allow() {
    callsOn(phone).isAllowed = phone.hasTelephony;
  },
  get calls() {
    return callsOn(phone).shown;
  },
  /** Answers while the app is closed, which learns of it when it starts. */
  answerWithoutApp({ uuid, name }: Shown) {
    const payload = { twi_account_sid: 'sandbox', twi_call_sid: sidOf(uuid) };
    const call = { callUUID: uuid, handle: name, localizedCallerName: name };
    callsOn(phone).missed = {
      RNVoipPushDidLoadWithEvents: [
        { name: 'RNVoipPushRemoteNotificationReceivedEvent', data: payload },
      ],
      RNCallKeepDidLoadWithEvents: [
        { name: 'RNCallKeepDidDisplayIncomingCall', data: { ...call, payload } },
        { name: 'RNCallKeepPerformAnswerCallAction', data: { callUUID: uuid } },
      ],
    };
  },
});

/** `react-native-callkeep` and `react-native-voip-push-notification` */
export const callScreen = ({ phone, emit, later }: NativeHost) => {
  const calls = callsOn(phone);
  const tell = (event: string, callUUID: string, more?: object) =>
    later(() => emit(`RNCallKeep${event}`, { callUUID, ...more }));
  const find = (uuid: string) => calls.shown.find((call) => call.uuid === uuid);
  const drop = (uuid: string) => {
    const call = find(uuid);
    if (call) calls.shown.splice(calls.shown.indexOf(call), 1);
    return !!call;
  };
  const show = (uuid: string, name: string) =>
    void calls.shown.push({ uuid, name, isActive: false });
  const setActive = (uuid: string) => {
    const call = find(uuid);
    if (call) call.isActive = true;
  };

  const listening = {
    addListener(event: string) {
      const missed = calls.missed[event];
      delete calls.missed[event];
      if (missed) later(() => emit(event, missed));
    },
    removeListeners() {},
  };

  return {
    RNCallKeep: {
      ...listening,
      clearInitialEvents() {},
      _startCallActionEventListenerAdded() {},
      setup: async () => {},
      registerPhoneAccount() {},
      registerEvents() {},
      setAvailable() {},

      hasPhoneAccount: async () => calls.isAllowed,
      /** Whether it is still to be allowed in the phone's settings: here the doctor has refused. */
      async checkPhoneAccountPermission() {
        if (!phone.hasTelephony) throw new Error('ConnectionService not available');
        await ask(phone, 'calls');
        return false;
      },

      startCall(uuid: string, handle: string, name: string) {
        show(uuid, name);
        tell('DidReceiveStartCallAction', uuid, { handle });
      },
      displayIncomingCall(uuid: string, handle: string, ...more: unknown[]) {
        const name = String(more[phone.platform === 'ios' ? 2 : 0]);
        show(uuid, name);
        if (phone.platform === 'ios')
          tell('DidDisplayIncomingCall', uuid, { handle, localizedCallerName: name, payload: '' });
      },
      updateDisplay(uuid: string, name: string) {
        const call = find(uuid);
        if (call) call.name = name;
      },
      setMutedCall: (uuid: string, muted: boolean) =>
        tell('DidPerformSetMutedCallAction', uuid, { muted }),
      setCurrentCallActive: setActive,
      reportConnectedOutgoingCallWithUUID: setActive,
      endCall(uuid: string) {
        if (drop(uuid)) tell('PerformEndCallAction', uuid);
      },
      reportEndCallWithUUID: drop,

      /** The doctor's buttons */
      answer: (uuid: string) => tell('PerformAnswerCallAction', uuid),
    },
    RNVoipPushNotificationManager: listening,
  };
};
