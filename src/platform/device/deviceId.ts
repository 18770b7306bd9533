import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { Platform } from 'react-native';

/** The phone's own id, the same at each start: the back end keeps one push entry for it. */
export const getDeviceId = async () =>
  Platform.OS === 'android' ? getAndroidId() : ((await getIosIdForVendorAsync()) ?? '');
