/*
 * Turns an error into the key of the text that explains it: an outdated app is tested first, then
 * expiry, then the network, and `refusalText` words what is left.
 */
import { isExpired } from '../../api/isExpired';
import { refusalText } from '../../api/limitReached';
import type { TextKey } from '../../i18n/textKey';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { isOutdated } from '../../utils/isOutdated';

/** Why a part of the app isn't there */
export const failureText = (error: unknown): TextKey => {
  if (isOutdated(error)) return 'AppNavigation.newVersion';
  if (isExpired(error)) return 'common.expires';
  return isNetworkFailure(error) ? 'utils.alertConnection' : refusalText(error);
};
