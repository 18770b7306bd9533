/*
 * Places a voice call through the `startCall` it is given, then puts the state of the call into
 * the Redux store for display. A failure ends in a log line and a toast, so callers get no
 * rejection from a failed `startCall`. Without a loaded profile, nothing happens at all.
 */
import { translate } from '../../i18n/i18n';
import { AppUserStore } from '../../store/AppUserStore';
import { updateDataVoiceCall } from '../../store/actions';
import { store } from '../../store/store';
import { isIOS } from '../../utils/platform';
import { showToast } from '../../utils/showToast';
import type { CallParams } from './records';

export type StartCall = (
  to: string,
  name: string,
  from?: string,
  params?: Partial<CallParams>,
) => Promise<void>;

let isPlacing = false;

/** Calls in the name of the signed-in doctor. A second tap meanwhile places no second call. */
export const placeDoctorCall = async (
  startCall: StartCall,
  to: string,
  toName: string,
  avatar: string | null,
) => {
  const { info } = AppUserStore;
  if (!info.id || !info.user?.id || isPlacing) return;

  const fromName = info.name || translate('common.doctor');
  const params = { options: JSON.stringify({ fromName }), zevaCallerName: fromName };
  // Set before the first `await`, so that a second tap already finds it. The `finally` frees it
  // after a failure too, else no further call could be placed.
  isPlacing = true;
  try {
    await startCall(to, toName, `BS${info.user.id}`, params);
    const status = translate('TwilioVoiceCallScreen.isConnecting');
    // Only iOS gets the whole display from here; elsewhere just the status changes.
    store.dispatch(
      updateDataVoiceCall(isIOS() ? { visible: true, toName, avatar, status } : { status }),
    );
  } catch (failure) {
    console.warn('No call could be placed:', (failure as Error | undefined)?.message);
    showToast(
      true,
      'success',
      translate('common.alert'),
      translate('TwilioVoiceCallScreen.alertCall'),
    );
  } finally {
    isPlacing = false;
  }
};
