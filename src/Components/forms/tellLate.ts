import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';

/** What a form does, and for which patient */
export type Subject = { matter: TextKey; name?: string };

/**
 * Reports the outcome of a form that the doctor has already left. It names the patient, because the
 * screen now in front may be about another one.
 */
export const tellLate = ({ matter, name }: Subject, text: TextKey, reason = '') =>
  alert(
    [translate(matter), name].filter(Boolean).join(': '),
    [reason, translate(text)].filter(Boolean).join('\n'),
  );
