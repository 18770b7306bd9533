/*
 * Shows a warning with the given question and runs `remove` only when OK is pressed. What `remove`
 * returns is dropped, so it has to deal with its own failures.
 */
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';

export const askToDelete = (question: TextKey, remove: () => unknown) =>
  alert(translate('Forum.warning'), translate(question), [
    { text: translate('common.cancel'), style: 'cancel' },
    { text: translate('common.ok'), style: 'destructive', onPress: () => void remove() },
  ]);
