import AsyncStorage from '@react-native-async-storage/async-storage';
import RNCallKeep from 'react-native-callkeep';
import { isIOS } from '../../utils/platform';
import { appCallScreen } from './appCallScreen';
import { callsOnScreen } from './callsOnScreen';
import { hearPhoneScreen, takeCallFromHistory } from './hearPhoneScreen';
import type { CallScreenOptions } from './records';

type PhoneOptions = Parameters<typeof RNCallKeep.setup>[0];

const ASKED_KEY = 'call-screen-asked';

/** On Android the doctor may have refused it. */
const takesCalls = async () => isIOS() || RNCallKeep.hasPhoneAccount().catch(() => false);

/** What it isn't given, the app's own panel keeps. */
const giveToPhone = async (uuid: string, show: () => void) => {
  callsOnScreen.change(uuid, { isInApp: false });
  const isTaken = await takesCalls();
  if (!callsOnScreen.find(uuid)) return;
  if (isTaken) show();
  else callsOnScreen.change(uuid, { isInApp: true });
};

const onPhone = (uuid: string, act: () => void) => {
  if (callsOnScreen.find(uuid)?.isInApp === false) act();
};

/**
 * The phone's own call screen. It rings over other apps and on a locked phone, as loudly as the
 * doctor wants, and no cheek presses its buttons.
 */
export const systemCallScreen: typeof appCallScreen = {
  ...appCallScreen,

  async setUp(options) {
    hearPhoneScreen();
    if (isIOS()) await RNCallKeep.setup(options as PhoneOptions);
    else {
      systemCallScreen.registerPhoneAccount(options);
      systemCallScreen.registerAndroidEvents();
    }
  },
  registerPhoneAccount: (options) => RNCallKeep.registerPhoneAccount(options as PhoneOptions),
  registerAndroidEvents: () => RNCallKeep.registerAndroidEvents(),
  setAvailable: (available) => RNCallKeep.setAvailable(available),
  /** Once: whoever refuses has the app's own panel. */
  async askForAccess(options: CallScreenOptions) {
    if ((await takesCalls()) || (await AsyncStorage.getItem(ASKED_KEY))) return;
    await AsyncStorage.setItem(ASKED_KEY, '1');
    await RNCallKeep.setup(options as PhoneOptions).catch(() => {});
  },

  startCall(newUUID, handle, name, handleType) {
    const fromHistory = takeCallFromHistory(handle);
    const uuid = appCallScreen.startCall(fromHistory ?? newUUID, handle, name, handleType);
    if (fromHistory) callsOnScreen.change(uuid, { isInApp: false });
    else giveToPhone(uuid, () => RNCallKeep.startCall(uuid, handle, name, handleType));
    return uuid;
  },
  showIncomingCall(uuid, handle, callerName, payload) {
    // An iPhone shows a call as soon as its push comes, and knows little of it.
    if (callsOnScreen.find(uuid)) systemCallScreen.updateDisplay(uuid, callerName, handle);
    else {
      appCallScreen.showIncomingCall(uuid, handle, callerName, payload);
      giveToPhone(uuid, () => RNCallKeep.displayIncomingCall(uuid, handle, callerName, 'number'));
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
    onPhone(uuid, () => RNCallKeep.reportEndCallWithUUID(uuid, reason));
    appCallScreen.reportCallEnded(uuid, reason);
  },
  endAllCalls() {
    const given = callsOnScreen.getState().filter(({ isOver, isInApp }) => !isOver && !isInApp);
    appCallScreen.endAllCalls();
    for (const { uuid } of given) RNCallKeep.endCall(uuid);
  },
};
