import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../alert';

const MEGABYTES = 15;

/** In bytes. The chat has a limit of its own, in `chat-kit/composer/fileToSend.ts`. */
export const MAX_FILE_SIZE = MEGABYTES * 1024 * 1024;

type Reason = Extract<TextKey, `utils.alertLarge${string}`>;

export const refuseSize = (reason: Reason) =>
  alert(translate('common.alert'), translate(reason, { megabytes: MEGABYTES }));
