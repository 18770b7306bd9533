import { reasonOf } from '../../api/reasonOf';
import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import type { OwnScreen } from '../../navigation/useOwnScreen';
import { rememberDoctor } from '../../session/currentSession';
import { alert } from '../../utils/alert';
import { type ToastOptions, tell } from '../../utils/tell';

/** What a form does, and for which patient */
export type Subject = { matter: TextKey; name?: string };

/**
 * Ask for this before the request: it tells the outcome, wherever the doctor is by then. While
 * `screen` is in front, it is said as usual there, or by `here`. Elsewhere it names the patient,
 * because that screen may be about another one, and tells nothing to another doctor who has signed in
 * since. Without a `screen`, it always names the patient.
 */
export const lateNews = ({ matter, name }: Subject, screen?: Pick<OwnScreen, 'isInFront'>) => {
  const isSameDoctor = rememberDoctor();
  const title = () => [translate(matter), name].filter(Boolean).join(': ');

  const say = (here: () => unknown, elsewhere: () => unknown) => {
    if (screen?.isInFront()) return here();
    if (isSameDoctor()) elsewhere();
  };
  const show = (...lines: (string | undefined)[]) =>
    alert(title(), lines.filter(Boolean).join('\n'));

  return {
    /** Stays until he has read it. */
    alert: (text: string, here: () => unknown = () => alert(translate('common.alert'), text)) =>
      say(here, () => show(text)),

    /** Good news keeps nobody from what he is writing about the next patient. */
    tell: (text: string, toast?: ToastOptions) =>
      say(
        () => tell(text, toast),
        () => tell(title(), { more: text }),
      ),

    /** With `isKept`, the doctor finds his entries when he opens the form again. */
    tellFailure: (
      failure: unknown,
      here: () => unknown = () => tellFailure(failure),
      isKept = false,
    ) => {
      const tellRefusal = () =>
        show(
          reasonOf(failure),
          translate(isKept ? 'common.lateRefusal' : 'SettingParameter.notSaved'),
        );
      const tellLost = () => show(translate(isKept ? 'common.lateLoss' : 'common.maybeUnsaved'));
      say(here, () => tellFailure(failure, tellRefusal, tellLost, tellRefusal));
    },
  };
};
