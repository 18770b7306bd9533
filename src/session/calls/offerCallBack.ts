import { translate } from '../../i18n/i18n';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { ask } from '../../utils/ask';
import { logFailure } from '../../utils/logFailure';
import { callBack } from './callBack';

/**
 * The doctor has tapped on the notice of a missed call. That closes it, and nothing else tells of the
 * call: so the question comes back if he has no connection.
 */
export const offerCallBack = async (account: string, name = '', missed = '', failed = '') => {
  const isWanted = await ask(name, [missed, failed].filter(Boolean).join('\n'), [
    { text: translate('common.close'), value: false, style: 'cancel' },
    { text: translate('CallPanel.callBack'), value: true },
  ]);
  if (!isWanted) return;
  const call = () =>
    callBack(account).catch((failure) => {
      logFailure('Nobody was called back', failure);
      const failedNow = translate('TwilioVoiceCallScreen.alertCall');
      return offerCallBack(account, name, missed, failedNow);
    });
  await checkAndroidPermissionOnTop(call);
};
