import { translate } from '../i18n/i18n';
import { alert } from '../utils/alert';
import { isNetworkFailure } from '../utils/isNetworkFailure';
import { showAlert } from '../utils/showAlert';
import { isExpired } from './isExpired';
import { refusalText } from './limitReached';
import { showNetworkToast } from './networkToast';
import { reasonOf } from './reasonOf';
import type { RequestFailure } from './records/reply';

/** Whoever may no longer do something hears why: trying again later wouldn't help him. */
const tellOfRefusal = (failure: unknown) => {
  const isForbidden = (failure as Partial<RequestFailure>).response?.status === 403;
  const reason = isForbidden && reasonOf(failure);
  if (reason) alert(translate('common.alert'), reason);
  else showAlert(refusalText(failure));
};

/**
 * Shows why an action failed. A lost connection has its own message, and an expired session (401)
 * is reported by `watchExpiry`. Everything else is a refusal by the server, for which a screen can
 * pass `tellRefusal`.
 */
export const tellFailure = (
  failure: unknown,
  tellRefusal: (failure: unknown) => void = tellOfRefusal,
  tellLost: () => void = showNetworkToast,
) => {
  if (isNetworkFailure(failure)) tellLost();
  else if (!isExpired(failure)) tellRefusal(failure);
};
