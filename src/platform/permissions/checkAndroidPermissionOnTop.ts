import { Linking, Platform } from 'react-native';
import { translate } from '../../i18n/i18n';
import { ask } from '../../utils/ask';
import { type Access, callAccess } from './callAccess';

const blockedText = (what: string) =>
  `Bạn đã chặn quyền truy cập ${what} của ZEVA. Vui lòng cho phép ZEVA sử dụng quyền truy cập ${what} của bạn để thực hiện cuộc gọi bạn nhé!`;

let isAsking = false;

/** The doctor can't pass it by a tap beside it. Each return to the app may ask anew. */
const askToAllow = async (message: string, allow: () => void) => {
  if (isAsking) return;
  isAsking = true;
  const isWilling = await ask(translate('WorkspaceScreen.allow'), message, [
    { text: translate('common.cancel'), value: false },
    { text: translate('common.ok'), value: true },
  ]);
  isAsking = false;
  if (isWilling) allow();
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
    void askToAllow(blockedText('Micro phone'), openSettings);
  else if (isRefused(await callAccess.phone()))
    void askToAllow(blockedText('Nhật ký cuộc gọi'), openSettings);
  else if (await callAccess.isOverlayPermissionGranted()) onGranted?.();
  else void askToAllow(translate('WorkspaceScreen.setting'), callAccess.requestPermissionOverlay);
};
