import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';

/** A question that only its own buttons answer. */
export const askToConfirm = (question: TextKey, confirm: () => void) =>
  alert(
    translate('common.alert'),
    translate(question),
    [
      { text: translate('common.cancel'), style: 'cancel' },
      { text: translate('common.ok'), onPress: confirm },
    ],
    { cancelable: false },
  );
