import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { Linking } from 'react-native';
import { type Access, callAccess } from './callAccess';

const camera = async (): Promise<Access> => {
  const known = await getCameraPermissionsAsync();
  const { granted, canAskAgain } = known.granted ? known : await requestCameraPermissionsAsync();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

/** What a video visit needs. A phone asks one question at a time. */
export const videoAccess = {
  request: async () => ({ camera: await camera(), microphone: await callAccess.microphone() }),
  openSettings: () => void Linking.openSettings(),
};
