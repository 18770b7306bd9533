import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../alert';

const MEGABYTES = 15;

/** In bytes. The chat has its own limits, in `chat-kit/composer/fileLimits.ts`. */
export const MAX_FILE_SIZE = MEGABYTES * 1024 * 1024;

/** The documents that are taken as a patient's papers */
export const PAPERS = ['docx', 'pdf', 'doc', 'xlsx'] as const;

/** Those that are taken for topics and circles */
export const ATTACHMENTS = ['pdf', 'docx', 'doc', 'xlsx', 'xls', 'ppt', 'pptx'] as const;

type Reason = Extract<TextKey, `utils.alertLarge${string}`>;

export const refuseSize = (reason: Reason) =>
  alert(translate('common.alert'), translate(reason, { megabytes: MEGABYTES }));

/** Says which kinds of files are taken. */
export const refuseTypes = (types: readonly string[]) =>
  alert(
    translate('common.remind'),
    translate('utils.alertTypes', { types: types.join(', ').toUpperCase() }),
  );
