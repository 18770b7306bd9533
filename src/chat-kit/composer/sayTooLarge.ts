/*
 * Tells the doctor in an alert that a file is too large, with the limit in megabytes put into the
 * text.
 */
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { kitText } from '../texts/kitText';
import { MAX_MEGABYTES } from './fileToSend';

const TEXT =
  'Maximum file size upload limit reached. Please upload a file below {{MAX_FILE_SIZE_TO_UPLOAD_IN_MB}} MB.';

export const sayTooLarge = () =>
  alert(translate('common.alert'), kitText(TEXT, { MAX_FILE_SIZE_TO_UPLOAD_IN_MB: MAX_MEGABYTES }));
