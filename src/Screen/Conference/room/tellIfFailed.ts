import { translate } from '../../../i18n/i18n';
import { tell } from '../../../utils/tell';

/** Waits for a request to the room, and tells the doctor if it fails. */
export const tellIfFailed = async (request?: Promise<boolean | undefined>) => {
  const isDone = await request;
  if (isDone) return;
  // Without an answer, it may have been done all the same.
  const isRefused = isDone === false;
  const words = isRefused ? 'common.unknownErrorMessage' : 'VideoConference.unconfirmed';
  tell(translate(words), { at: 'bottom' });
};
