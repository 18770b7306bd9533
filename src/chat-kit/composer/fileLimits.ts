/*
 * Holds the limits for the files of a message and tells the doctor when one is reached.
 */
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { kitText } from '../texts/kitText';

/** In one message */
export const MAX_FILES = 10;

const MEGABYTES = 100;

/**
 * The limit itself still passes: 104,857,600 bytes are exactly 100 MB, and one byte more is too
 * large.
 */
export const isTooLarge = (bytes: number) => bytes / 1_048_576 > MEGABYTES;

const TOO_LARGE =
  'Maximum file size upload limit reached. Please upload a file below {{MAX_FILE_SIZE_TO_UPLOAD_IN_MB}} MB.';

export const sayTooLarge = () =>
  alert(
    translate('common.alert'),
    kitText(TOO_LARGE, { MAX_FILE_SIZE_TO_UPLOAD_IN_MB: MEGABYTES }),
  );

export const sayFull = () => alert(translate('common.alert'), 'Maximum number of files reached');
