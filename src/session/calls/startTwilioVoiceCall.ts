import { translate } from '../../i18n/i18n';
import { callsOnScreen } from '../../platform/calls/callsOnScreen';
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { deviceTurns } from '../../platform/media/deviceTurns';
import { updateDataVoiceCall } from '../../store/actions';
import type { VoiceInfo } from '../../store/records';
import { store } from '../../store/store';
import { logFailure } from '../../utils/logFailure';
import { isIOS } from '../../utils/platform';
import { tell } from '../../utils/tell';
import { AppUserStore } from '../AppUserStore';

const update = (changes: Partial<VoiceInfo>) => void store.dispatch(updateDataVoiceCall(changes));

/**
 * Calls a doctor ("BS" and the account id) or a patient ("BN" and the account id) in the name of
 * the signed-in doctor.
 */
export const startTwilioVoiceCall = async (
  to: string,
  toName: string,
  avatar: string | null = null,
) => {
  const { info } = AppUserStore;
  const open = callsOnScreen.getState().find(({ isOver }) => !isOver);
  const isSecondTap = open && !open.activeSince;
  if (!info.id || !info.user?.id || isSecondTap) return;

  // Perhaps in another tab of the browser
  if (open || deviceTurns.isOnPhone()) {
    tell(translate('common.alert'), { more: translate('TwilioVoiceCallScreen.isOnPhone') });
    return;
  }

  const fromName = info.name || translate('common.doctor');
  const params = { options: JSON.stringify({ fromName }), zevaCallerName: fromName };
  const status = translate('TwilioVoiceCallScreen.isConnecting');
  try {
    update(isIOS() ? { visible: true, toName, avatar, status } : { status });
    await RNTwilioPhone.startCall(to, toName, `BS${info.user.id}`, params);
  } catch (failure) {
    logFailure('No call could be placed', failure);
    update({ visible: false, status: '' });
    const text = translate('TwilioVoiceCallScreen.alertCall');
    // The call's panel is gone, and another patient may be before the doctor.
    tell(toName || translate('common.alert'), { more: text });
  }
};
