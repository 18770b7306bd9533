import { translate } from '../i18n/i18n';
import { alert } from '../utils/alert';
import { isNetworkFailure } from '../utils/isNetworkFailure';
import { showAlert } from '../utils/showAlert';
import { isExpired } from './isExpired';
import { refusalText } from './limitReached';
import { showNetworkToast } from './networkToast';
import { whyForbidden } from './reasonOf';

const tellReason = (reason: string) => alert(translate('common.alert'), reason);

/**
 * Shows why an action failed. A lost connection has its own message, and an expired session (401)
 * is reported by `watchExpiry`. Whoever isn't allowed to do it (403) hears the server's reason. For
 * every other refusal a screen can pass `tellRefusal`.
 */
export const tellFailure = (
  failure: unknown,
  tellRefusal: (failure: unknown) => void = () => showAlert(refusalText(failure)),
  tellLost: () => void = showNetworkToast,
  tellForbidden: (reason: string) => void = tellReason,
) => {
  const reason = whyForbidden(failure);
  if (isNetworkFailure(failure)) tellLost();
  else if (reason) tellForbidden(reason);
  else if (!isExpired(failure)) tellRefusal(failure);
};
