import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { calendarAccess } from './calendarAccess';

/** Goes on once events may be written into the phone's calendar. */
export const checkCalendarPermission = async (onGranted?: () => void) => {
  const isAllowed =
    (await calendarAccess.checkPermission()) === 'authorized' ||
    (await calendarAccess.requestPermission()) !== 'denied';
  if (isAllowed) onGranted?.();
  else alert('', translate('utils.alertCalendar'));
};
