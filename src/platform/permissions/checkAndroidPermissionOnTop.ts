import { Linking, Platform } from 'react-native';
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { type Access, callAccess } from './callAccess';

const blockedText = (what: string) =>
  `Bạn đã chặn quyền truy cập ${what} của ZEVA. Vui lòng cho phép ZEVA sử dụng quyền truy cập ${what} của bạn để thực hiện cuộc gọi bạn nhé!`;

let isAsking = false;

/** The doctor can't pass it by a tap beside it. Each return to the app may ask anew. */
const askToAllow = (message: string, allow: () => void) => {
  if (isAsking) return;
  isAsking = true;
  const answer = (act?: () => void) => () => {
    isAsking = false;
    act?.();
  };
  alert(
    translate('WorkspaceScreen.allow'),
    message,
    [
      { text: translate('common.cancel'), style: 'cancel', onPress: answer() },
      { text: translate('common.ok'), onPress: answer(allow) },
    ],
    { cancelable: false },
  );
};

const isRefused = (access: Access) => access === 'denied' || access === 'blocked';

/** Goes on once Android allows all that a call needs; on other platforms at once. */
export const checkAndroidPermissionOnTop = async (onGranted?: () => void, mayAsk = true) => {
  if (Platform.OS !== 'android') {
    onGranted?.();
    return;
  }
  const openSettings = () => void Linking.openSettings();
  if (isRefused(await callAccess.microphone(mayAsk)))
    askToAllow(blockedText('Micro phone'), openSettings);
  else if (isRefused(await callAccess.phone()))
    askToAllow(blockedText('Nhật ký cuộc gọi'), openSettings);
  else if (await callAccess.isOverlayPermissionGranted()) onGranted?.();
  else askToAllow(translate('WorkspaceScreen.setting'), callAccess.requestPermissionOverlay);
};
