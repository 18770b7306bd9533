import type { CallScreenEvents } from '../../platform/calls/records';
import { systemCallScreen } from '../../platform/calls/systemCallScreen';
import { isIOS } from '../../utils/platform';
import { wait } from '../../utils/wait';
import { AppUserStore } from '../AppUserStore';
import { callBack } from './callBack';

const ACCOUNT_TIME = 1000;

/**
 * The doctor called somebody from the phone's own call history. That, or another app, may hand over
 * any number, so only one with an account behind it is called.
 */
export const callFromHistory = async ({
  handle,
  callUUID,
}: CallScreenEvents['didReceiveStartCallAction']) => {
  const isLoaded = !!AppUserStore.info.user?.id;
  if (!isLoaded) await wait(ACCOUNT_TIME);
  try {
    const name = await callBack(handle);
    await wait(isLoaded ? 300 : 500);
    if (!isIOS()) systemCallScreen.updateDisplay(callUUID, name, handle);
  } catch {
    // Nobody is signed in, or the number is nobody's.
  }
};
