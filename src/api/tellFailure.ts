import { isNetworkFailure } from '../utils/isNetworkFailure';
import { showAlert } from '../utils/showAlert';
import { showNetworkToast } from './BaseRequest';
import type { RequestFailure } from './records/reply';

/**
 * Shows why an action failed. A lost connection has its own message, and an expired session (401)
 * is reported by `watchExpiry`. Everything else is a refusal by the server, for which a screen can
 * pass `tellRefusal`.
 */
export const tellFailure = (
  failure: unknown,
  tellRefusal: (failure: unknown) => void = () => showAlert('common.unknownErrorMessage'),
  tellLost: () => void = showNetworkToast,
) => {
  const status = (failure as Partial<RequestFailure> | undefined)?.response?.status;
  if (isNetworkFailure(failure)) tellLost();
  else if (status !== 401) tellRefusal(failure);
};
