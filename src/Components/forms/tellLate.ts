import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';

/** What a form does, and for which patient */
export type Subject = { matter: TextKey; name?: string };

/** For who has gone elsewhere: a sentence alone would speak about the patient who is open there. */
export const tellLate = ({ matter, name }: Subject, text: TextKey, reason = '') =>
  alert(
    [translate(matter), name].filter(Boolean).join(': '),
    [reason, translate(text)].filter(Boolean).join('\n'),
  );
