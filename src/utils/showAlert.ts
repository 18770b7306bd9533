import { translate } from '../i18n/i18n';
import type { TextKey } from '../i18n/textKey';
import { alert } from './alert';

/** The app's usual way to say in one sentence what is missing or went wrong. */
export const showAlert = (key: TextKey, title: TextKey = 'common.alert') =>
  alert(translate(title), translate(key));
