import {
  getMediaLibraryPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Linking } from 'react-native';
import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { isIOS } from '../platform';

/** Asks for the photo library. Once refused for good, only the phone's settings can allow it. */
export const checkStoragePermission = async () => {
  if (isIOS() && (await getMediaLibraryPermissionsAsync(true)).granted) return true;
  const { granted, canAskAgain } = await requestMediaLibraryPermissionsAsync();
  if (!granted && !canAskAgain) {
    alert(translate('common.alert'), translate('utils.alertAccess'), [
      { text: translate('utils.openSetting'), onPress: () => Linking.openSettings() },
      { text: translate('common.cancel'), style: 'cancel' },
    ]);
  }
  return granted;
};
