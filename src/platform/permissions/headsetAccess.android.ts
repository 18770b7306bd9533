import { PermissionsAndroid, Platform } from 'react-native';

const ANDROID_12 = 31;

/** Before, Android doesn't ask. */
export const headsetAccess = async () => {
  if (Number(Platform.Version) < ANDROID_12) return;
  await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT);
};
