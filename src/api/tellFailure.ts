import { translate } from '../i18n/i18n';
import { alert } from '../utils/alert';
import { isNetworkFailure } from '../utils/isNetworkFailure';
import { showAlert } from '../utils/showAlert';
import { isExpired } from './isExpired';
import { refusalText } from './limitReached';
import { showNetworkToast } from './networkToast';
import { whyForbidden } from './reasonOf';

const tellOfRefusal = (failure: unknown) => {
  const reason = whyForbidden(failure);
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
