/*
 * Places a call for the signed-in doctor through the `startCall` it is given, and keeps the voice
 * call data in the store in step. It first looks at the calls on screen: one that isn't active yet
 * makes it return silently, an active one leads to the alert. A failure of `startCall` is caught
 * here too, so the caller sees a resolved promise and the doctor a toast.
 */
import { translate } from '../../i18n/i18n';
import { AppUserStore } from '../../store/AppUserStore';
import { updateDataVoiceCall } from '../../store/actions';
import type { VoiceInfo } from '../../store/records';
import { store } from '../../store/store';
import { isIOS } from '../../utils/platform';
import { showToast } from '../../utils/showToast';
import { callsOnScreen } from './callsOnScreen';
import type { CallParams } from './records';

export type StartCall = (
  to: string,
  name: string,
  from?: string,
  params?: Partial<CallParams>,
) => Promise<void>;

const update = (changes: Partial<VoiceInfo>) => void store.dispatch(updateDataVoiceCall(changes));

/** Calls in the name of the signed-in doctor. */
export const placeDoctorCall = async (
  startCall: StartCall,
  to: string,
  toName: string,
  avatar: string | null,
) => {
  const { info } = AppUserStore;
  const open = callsOnScreen.current().find(({ isOver }) => !isOver);
  // An open call without `activeSince` is still being set up or ringing, so a second tap must not
  // place another.
  const isSecondTap = open && !open.activeSince;
  if (!info.id || !info.user?.id || isSecondTap) return;

  const fromName = info.name || translate('common.doctor');
  const params = { options: JSON.stringify({ fromName }), zevaCallerName: fromName };
  const status = translate('TwilioVoiceCallScreen.isConnecting');
  try {
    if (open) throw new Error('Another call is open');
    update(isIOS() ? { visible: true, toName, avatar, status } : { status });
    await startCall(to, toName, `BS${info.user.id}`, params);
  } catch (failure) {
    console.warn('No call could be placed:', (failure as Error | undefined)?.message);
    const text = translate('TwilioVoiceCallScreen.alertCall');
    // `open` was read before `startCall`, so it is the other call. Its data must stay as it is
    // while it runs.
    if (!open) update({ visible: false, status: text });
    showToast(true, 'success', translate('common.alert'), text);
  }
};
