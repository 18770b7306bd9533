import { translate } from '../i18n/i18n';
import type { TextKey } from '../i18n/textKey';
import { alert } from './alert';

/** Asks before entries that aren't saved are given up. Returns what takes the question back. */
export const askToDiscard = (
  discard: () => void,
  question: TextKey = 'common.unsaved',
  stay?: () => void,
) =>
  alert(translate('common.alert'), translate(question), [
    { text: translate('common.stay'), style: 'cancel', onPress: stay },
    { text: translate('common.discard'), style: 'destructive', onPress: discard },
  ]);
