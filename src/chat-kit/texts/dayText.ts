import { translate } from '../../i18n/i18n';
import type { Time } from '../../platform/chat/records';
import { moment } from '../../utils/dates';

export const dayText = (time: Time) =>
  moment(time).isSame(moment(), 'day')
    ? translate('calendar.today')
    : moment(time).format('DD/MM/YYYY');
