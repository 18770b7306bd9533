import { tellFailure } from '../../api/tellFailure';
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

/** The same for a failure. With `isKept`, the doctor finds his entries when he opens the form again. */
export const tellLateFailure = (
  subject: Subject,
  failure: unknown,
  { reason, isKept }: { reason?: string; isKept?: boolean } = {},
) =>
  tellFailure(
    failure,
    () => tellLate(subject, isKept ? 'common.lateRefusal' : 'SettingParameter.notSaved', reason),
    () => tellLate(subject, isKept ? 'common.lateLoss' : 'common.maybeUnsaved'),
  );
