import { backEnd } from '../../api/backEnd';
import type { CallScreenEvents } from '../../platform/calls/records';
import { systemCallScreen } from '../../platform/calls/systemCallScreen';
import { isIOS } from '../../utils/platform';
import { wait } from '../../utils/wait';
import { AppUserStore } from '../AppUserStore';
import { startTwilioVoiceCall } from './startTwilioVoiceCall';

const ACCOUNT_TIME = 1000;
const DOCTOR = 0;

/**
 * The doctor called somebody from the phone's own call history. That, or another app, may hand over
 * any number, so only one with an account behind it is called.
 */
export const callFromHistory = async ({
  handle,
  callUUID,
}: CallScreenEvents['didReceiveStartCallAction']) => {
  if (!/^\d+$/.test(handle)) return;
  const isLoaded = !!AppUserStore.info.user?.id;
  if (!isLoaded) await wait(ACCOUNT_TIME);
  try {
    const { Name, Avatar, Type } = await backEnd().getUserName(handle);
    const name = Name || handle;
    if (!isLoaded) await AppUserStore.getUserData();
    startTwilioVoiceCall(`${Type === DOCTOR ? 'BS' : 'BN'}${handle}`, name, Avatar);
    await wait(isLoaded ? 300 : 500);
    if (!isIOS()) systemCallScreen.updateDisplay(callUUID, name, handle);
  } catch {
    // Nobody is signed in, or the number is nobody's.
  }
};
