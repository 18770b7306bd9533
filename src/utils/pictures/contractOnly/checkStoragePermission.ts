import {
  getMediaLibraryPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Linking } from 'react-native';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../alert';
import { isIOS } from '../../platform';
import { showAlert } from '../../showAlert';

/** On iOS the right to add pictures is enough, and is not asked for again. */
const askForPhotos = async () => {
  if (isIOS()) {
    const rights = await Promise.all([false, true].map(getMediaLibraryPermissionsAsync));
    const given = rights.find(({ granted }) => granted);
    if (given) return given;
  }
  return requestMediaLibraryPermissionsAsync();
};

/** Whether pictures and files may be picked and saved; nothing after the doctor was sent to the settings. */
export const checkStoragePermission = async () => {
  try {
    const { granted, canAskAgain } = await askForPhotos();
    if (granted || canAskAgain) return granted;
    alert(translate('common.alert'), translate('utils.alertAccess'), [
      { text: translate('utils.openSetting'), onPress: () => Linking.openSettings() },
      { text: translate('common.cancel'), style: 'cancel' },
    ]);
    return undefined;
  } catch {
    showAlert('utils.alertNoAccess');
    return false;
  }
};
