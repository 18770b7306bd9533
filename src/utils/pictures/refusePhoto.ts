import { translate } from '../../i18n/i18n';
import { alert } from '../alert';

/** The word for a file that is no photo, or of a kind that this device can't read. */
export const refusePhoto = () => alert(translate('common.remind'), translate('utils.alertImage'));
