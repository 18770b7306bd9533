import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { AppRegistry, LogBox } from 'react-native';

/** What only a phone has to be told. */
export const phoneSystem = {
  /** The phone's call screen starts this task by its name; what there is to do comes as a push. */
  registerCallTask() {
    AppRegistry.registerHeadlessTask('RNCallKeepBackgroundMessage', () => async () => {});
  },
  lockPortrait: () => void lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {}),
  /** Development warnings stay in the console, off the screens. */
  hideWarnings: () => LogBox.ignoreAllLogs(),
};
