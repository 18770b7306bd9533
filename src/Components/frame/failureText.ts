import type { TextKey } from '../../i18n/textKey';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { isOutdated } from '../../utils/isOutdated';

/** Why a part of the app isn't there */
export const failureText = (error: unknown): TextKey => {
  if (isOutdated(error)) return 'AppNavigation.newVersion';
  return isNetworkFailure(error) ? 'utils.alertConnection' : 'common.unknownErrorMessage';
};
