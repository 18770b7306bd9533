import { translate } from '../../i18n/i18n';
import { alert } from '../alert';

/** Says which kinds of files are taken. */
export const refuseTypes = (types: readonly string[]) =>
  alert(
    translate('common.remind'),
    translate('utils.alertTypes', { types: types.join(', ').toUpperCase() }),
  );
