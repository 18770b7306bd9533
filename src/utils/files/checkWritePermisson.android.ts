import { Linking, PermissionsAndroid } from 'react-native';
import { translate } from '../../i18n/i18n';
import { alert } from '../alert';
import { showAlert } from '../showAlert';
import { hasOpenDownloads } from './hasOpenDownloads';

export const checkWritePermisson = async () => {
  if (hasOpenDownloads()) return true;
  const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  try {
    const answer = await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE);
    if (answer === PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN) {
      alert(translate('common.alert'), translate('utils.alertAccess'), [
        { text: translate('utils.openSetting'), onPress: () => Linking.openSettings() },
        { text: translate('common.cancel'), style: 'cancel' },
      ]);
    }
    return answer === PermissionsAndroid.RESULTS.GRANTED;
  } catch {
    showAlert('utils.alertNoAccess');
    return false;
  }
};
