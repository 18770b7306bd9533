import { translate } from '../i18n/i18n';
import { hospitalTime } from './hospitalClock';
import { TIME_AND_DAY } from './timeFormats';

/** In minutes: as long as sending it may take */
const AT_ONCE = 10;

/** Says when something was added that stands under an earlier time, as if it had always been there. */
export const addedLater = (added: string | undefined, time: string) =>
  added && hospitalTime(added).diff(hospitalTime(time), 'minute') > AT_ONCE
    ? translate('common.addedAt', { value: hospitalTime(added).format(TIME_AND_DAY) })
    : undefined;
