import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState } from 'react-native';
import RNCallKeep from 'react-native-callkeep';
import { isIOS } from '../../utils/platform';
import { callAccess } from '../permissions/callAccess';
import { appCallScreen } from './appCallScreen';
import { callNotice } from './callNotice';
import { callsOnScreen } from './callsOnScreen';
import { hearPhoneScreen, takeCallFromHistory } from './hearPhoneScreen';
import { CallEndReason, type CallScreenOptions } from './records';

type PhoneOptions = Parameters<typeof RNCallKeep.setup>[0];

/** When the doctor was last asked to allow the phone's own call screen */
const ASKED_KEY = 'call-screen-asked';
const DAY = 24 * 60 * 60 * 1000;

/** Whether the phone's own call screen can be used; on Android the doctor may have refused it. */
const takesCalls = async () => isIOS() || RNCallKeep.hasPhoneAccount().catch(() => false);

/**
 * Calls are shown under the account's number. Android takes a short number for an emergency number,
 * and dialling or calling it back would reach the police.
 */
const isEmergencyNumber = (handle: string) => !isIOS() && handle.length <= 3;

/**
 * Shows the call on the phone's own screen if possible; otherwise it stays in the app's own panel.
 */
const giveToPhone = async (uuid: string, handle: string, show: () => void) => {
  if (isEmergencyNumber(handle)) return;
  callsOnScreen.change(uuid, { isInApp: false });
  const isTaken = await takesCalls();
  if (!callsOnScreen.find(uuid)) return;
  if (isTaken) show();
  else callsOnScreen.change(uuid, { isInApp: true });
};

const onPhone = (uuid: string, act: () => void) => {
  if (callsOnScreen.find(uuid)?.isInApp === false) act();
};

let options: CallScreenOptions | undefined;

/**
 * After a missed call, asks again for the permission when the doctor opens the app, at most once a
 * day.
 */
const askAgain = async () => {
  const askedAt = Number(await AsyncStorage.getItem(ASKED_KEY));
  if (Date.now() - askedAt < DAY || (await takesCalls())) return;
  await AsyncStorage.removeItem(ASKED_KEY);
  const watch = AppState.addEventListener('change', (state) => {
    if (state !== 'active' || !options) return;
    watch.remove();
    void systemCallScreen.askForAccess(options);
  });
};

/**
 * Calls on the phone's own call screen, which also rings over other apps and on a locked phone,
 * with the phone's volume and proximity sensor.
 */
export const systemCallScreen: typeof appCallScreen = {
  ...appCallScreen,

  async setUp(given) {
    options = given;
    hearPhoneScreen();
    if (isIOS()) await RNCallKeep.setup(options as PhoneOptions);
    else {
      callNotice.setUp();
      systemCallScreen.registerPhoneAccount(options);
      systemCallScreen.registerAndroidEvents();
    }
  },
  registerPhoneAccount: (options) => RNCallKeep.registerPhoneAccount(options as PhoneOptions),
  registerAndroidEvents: () => RNCallKeep.registerAndroidEvents(),
  setAvailable: (available) => RNCallKeep.setAvailable(available),
  /** If the doctor refuses, calls use the app's own panel and a notification. */
  async askForAccess(wanted: CallScreenOptions) {
    if (isIOS()) {
      // The first call may be answered on a locked iPhone, which can't ask for the microphone.
      await callAccess.microphone();
      return;
    }
    if ((await takesCalls()) || (await AsyncStorage.getItem(ASKED_KEY))) return;
    await AsyncStorage.setItem(ASKED_KEY, String(Date.now()));
    // The home asks for the microphone at the same time. Of two open questions, Android answers
    // neither, and the app could never ask for anything again.
    if ((await callAccess.microphone()) === 'granted')
      await RNCallKeep.setup(wanted as PhoneOptions).catch(() => {});
  },

  startCall(newUUID, handle, name, handleType) {
    const fromHistory = takeCallFromHistory(handle);
    const uuid = appCallScreen.startCall(fromHistory ?? newUUID, handle, name, handleType);
    if (fromHistory) callsOnScreen.change(uuid, { isInApp: false });
    else giveToPhone(uuid, handle, () => RNCallKeep.startCall(uuid, handle, name, handleType));
    return uuid;
  },
  showIncomingCall(uuid, handle, callerName, payload) {
    // An iPhone has already shown the call when its push came, but without the caller's name.
    if (callsOnScreen.find(uuid)) systemCallScreen.updateDisplay(uuid, callerName, handle);
    else {
      appCallScreen.showIncomingCall(uuid, handle, callerName, payload);
      giveToPhone(uuid, handle, () =>
        RNCallKeep.displayIncomingCall(uuid, handle, callerName, 'number'),
      );
    }
  },
  updateDisplay(uuid, name, handle) {
    appCallScreen.updateDisplay(uuid, name, handle);
    onPhone(uuid, () => RNCallKeep.updateDisplay(uuid, name, handle));
  },
  setMuted(uuid, muted) {
    appCallScreen.setMuted(uuid, muted);
    onPhone(uuid, () => RNCallKeep.setMutedCall(uuid, muted));
  },
  setCallActive(uuid) {
    appCallScreen.setCallActive(uuid);
    onPhone(uuid, () => {
      RNCallKeep.setCurrentCallActive(uuid);
      if (!callsOnScreen.find(uuid)?.isIncoming)
        RNCallKeep.reportConnectedOutgoingCallWithUUID(uuid);
    });
  },
  reportCallEnded(uuid, reason) {
    const isUnseen = callsOnScreen.find(uuid)?.ringsOutside;
    if (isUnseen && reason === CallEndReason.MISSED) askAgain().catch(() => {});
    onPhone(uuid, () => RNCallKeep.reportEndCallWithUUID(uuid, reason));
    appCallScreen.reportCallEnded(uuid, reason);
  },
  endAllCalls() {
    const given = callsOnScreen.getState().filter(({ isOver, isInApp }) => !isOver && !isInApp);
    appCallScreen.endAllCalls();
    for (const { uuid } of given) RNCallKeep.endCall(uuid);
  },
};
