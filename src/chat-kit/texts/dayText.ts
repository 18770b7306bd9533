/*
 * Names the day of a time: today by a translated word, other days by their date.
 */
import { translate } from '../../i18n/i18n';
import type { Time } from '../../platform/chat/records';
import { localTime } from '../../utils/dates';
import { DAY } from '../../utils/timeFormats';

export const dayText = (time: Time) =>
  localTime(time).isSame(localTime(), 'day')
    ? translate('calendar.today')
    : localTime(time).format(DAY);
