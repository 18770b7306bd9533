import { addEventListener } from '@react-native-community/netinfo';
import { focusManager, onlineManager } from '@tanstack/react-query';
import axios from 'axios';
import { enableAppSwitcherProtectionAsync } from 'expo-screen-capture';
import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { AppRegistry, AppState, LogBox } from 'react-native';
import { isTurningAllowed } from '../../utils/isTurningAllowed';
import { isIOS } from '../../utils/platform';
import { untilCallsEnd } from '../calls/untilCallsEnd';

/** What only a phone has to be told. */
export const phoneSystem = {
  /** Android's call screen starts this task by its name. As long as it runs, timers do. */
  registerCallTask() {
    AppRegistry.registerHeadlessTask('RNCallKeepBackgroundMessage', () => untilCallsEnd);
  },
  /** What is on the screen is read anew when the network, or the doctor himself, is back. */
  refreshOnReturn() {
    onlineManager.setEventListener((setOnline) =>
      addEventListener(({ isConnected }) => setOnline(isConnected !== false)),
    );
    focusManager.setEventListener((setFocused) => {
      const change = AppState.addEventListener('change', (state) => setFocused(state === 'active'));
      return () => change.remove();
    });
  },
  /** Android would write down what the servers say of patients, readable, also beyond a sign-out. */
  storeNoAnswers() {
    axios.defaults.headers.get['Cache-Control'] = 'no-store';
  },
  /** Among the open apps, patients can't be read. Android's project says so by itself. */
  hideInAppSwitcher() {
    if (isIOS()) enableAppSwitcherProtectionAsync(1).catch(() => {});
  },
  lockPortrait() {
    isTurningAllowed.setState(false, true);
    lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
  },
  allowTurning() {
    isTurningAllowed.setState(true, true);
    unlockAsync().catch(() => {});
  },
  /**
   * Android turns no video with the views around it, so the whole screen is laid across. Returns
   * what ends this. An iPhone's videos turn with their views.
   */
  layAcross() {
    if (isIOS()) return;
    isTurningAllowed.setState(true, true);
    lockAsync(OrientationLock.LANDSCAPE).catch(() => {});
    return () => phoneSystem.lockPortrait();
  },
  /** Development warnings stay in the console, off the screens. */
  hideWarnings: () => LogBox.ignoreAllLogs(),
};
