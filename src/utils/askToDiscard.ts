import { translate } from '../i18n/i18n';
import { alert } from './alert';

/** Asks before entries that aren't saved are given up. */
export const askToDiscard = (discard: () => void) =>
  alert(translate('common.alert'), translate('common.unsaved'), [
    { text: translate('common.stay'), style: 'cancel' },
    { text: translate('common.discard'), style: 'destructive', onPress: discard },
  ]);
