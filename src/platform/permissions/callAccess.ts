import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { NativeModules } from 'react-native';
import { joinable } from '../../utils/joinable';
import { headsetAccess } from './headsetAccess';

export type Access = 'granted' | 'denied' | 'blocked' | 'unavailable';

type OverlayModule = {
  isOverlayPermissionGranted(): Promise<boolean>;
  requestPermissionOverlay(): void;
};

const overlay = (): OverlayModule | undefined => NativeModules.RNDisplayOverOtherApp;

/** Whether Android asks again is known only by asking: the doctor may have set it so meanwhile. */
const microphone = async (mayAsk: boolean): Promise<Access> => {
  const known = await getRecordingPermissionsAsync();
  const { granted, canAskAgain } =
    known.granted || !mayAsk ? known : await requestRecordingPermissionsAsync();
  if (!granted) return canAskAgain ? 'denied' : 'blocked';
  if (mayAsk) await headsetAccess();
  return 'granted';
};

const askForMicrophone = joinable(() => microphone(true));

/** What Android has to allow for a call. */
export const callAccess = {
  /** Nothing else asks for it before the first call. */
  microphone: (mayAsk = true) => (mayAsk ? askForMicrophone() : microphone(false)),
  /** The app rings in a panel of its own, not through the phone's dialler. */
  phone: async (): Promise<Access> => 'unavailable',
  /** Where the app has no native part that could lie over other apps, there is nothing to allow. */
  isOverlayPermissionGranted: async () => (await overlay()?.isOverlayPermissionGranted()) ?? true,
  requestPermissionOverlay: () => overlay()?.requestPermissionOverlay(),
};
