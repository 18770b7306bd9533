import { translate } from '../../../i18n/i18n';
import { showToast } from '../../../utils/showToast';

/** Waits for what was asked of the room, and tells the doctor when it doesn't happen. */
export const carryOut = async (request?: Promise<boolean | undefined>) => {
  const isDone = await request;
  if (isDone) return;
  // Without an answer, it may have been done all the same.
  const isRefused = isDone === false;
  const words = isRefused ? 'common.unknownErrorMessage' : 'VideoConference.unconfirmed';
  showToast(false, isRefused ? 'error' : 'info', translate(words));
};
