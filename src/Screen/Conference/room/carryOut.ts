import { translate } from '../../../i18n/i18n';
import { showToast } from '../../../utils/showToast';

/** Waits for what was asked of the room, and tells the doctor when it doesn't happen. */
export const carryOut = async (request?: Promise<boolean | undefined>) => {
  if (!(await request)) showToast(false, 'error', translate('common.unknownErrorMessage'));
};
