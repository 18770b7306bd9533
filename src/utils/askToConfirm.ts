import { translate } from '../i18n/i18n';
import type { TextKey } from '../i18n/textKey';
import { alert } from './alert';

/** Asks a question that a tap beside the dialog doesn't close. */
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
