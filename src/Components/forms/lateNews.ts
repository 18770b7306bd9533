import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { rememberDoctor } from '../../session/currentSession';
import { alert } from '../../utils/alert';
import { tell } from '../../utils/tell';

/** What a form does, and for which patient */
export type Subject = { matter: TextKey; name?: string };

/**
 * Ask for this before the request: it tells the outcome to a doctor who has left the screen by then. It
 * names the patient, because the screen now in front may be about another one, and tells nothing to
 * another doctor who has signed in since.
 */
export const lateNews = ({ matter, name }: Subject) => {
  const isSameDoctor = rememberDoctor();
  const title = () => [translate(matter), name].filter(Boolean).join(': ');

  const show = (text: string, reason = '') => {
    if (isSameDoctor()) alert(title(), [reason, text].filter(Boolean).join('\n'));
  };

  return {
    /** Stays until he has read it. */
    alert: show,

    /** Good news keeps nobody from what he is writing about the next patient. */
    tell(text: string) {
      if (isSameDoctor()) tell(title(), { more: text });
    },

    /** With `isKept`, the doctor finds his entries when he opens the form again. */
    tellFailure(failure: unknown, { reason, isKept }: { reason?: string; isKept?: boolean } = {}) {
      tellFailure(
        failure,
        () => show(translate(isKept ? 'common.lateRefusal' : 'SettingParameter.notSaved'), reason),
        () => show(translate(isKept ? 'common.lateLoss' : 'common.maybeUnsaved')),
      );
    },
  };
};
