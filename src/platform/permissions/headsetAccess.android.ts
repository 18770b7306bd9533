import AsyncStorage from '@react-native-async-storage/async-storage';
import { PermissionsAndroid, Platform } from 'react-native';

const ANDROID_12 = 31;
const ASKED_KEY = 'headset-asked';

/** Asks once, since a second "no" is final. Before Android 12 nobody is asked. */
export const headsetAccess = async () => {
  if (Number(Platform.Version) < ANDROID_12) return;
  const { BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
  if (await PermissionsAndroid.check(BLUETOOTH_CONNECT)) return;
  if (await AsyncStorage.getItem(ASKED_KEY)) return;
  await AsyncStorage.setItem(ASKED_KEY, '1');
  await PermissionsAndroid.request(BLUETOOTH_CONNECT);
};
