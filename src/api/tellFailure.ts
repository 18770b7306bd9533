import { isNetworkFailure } from '../utils/isNetworkFailure';
import { showAlert } from '../utils/showAlert';
import { showNetworkToast } from './BaseRequest';
import type { RequestFailure } from './records/reply';

/**
 * Says why something couldn't be done. A lost connection has words of its own, and the end of the
 * session is told where it is noticed: what remains is a refusal, for which a screen may have more
 * to say.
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
