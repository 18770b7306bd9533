import { useEffect, useRef, useState } from 'react';
import { reasonOf } from '../../api/reasonOf';
import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useUnsavedGuard } from '../../navigation/useUnsavedGuard';
import { currentSession } from '../../session/currentSession';
import { drafts } from '../../session/drafts';
import { useDraft } from '../../session/useDraft';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { isSame } from '../../utils/isSame';
import { showAlert } from '../../utils/showAlert';
import { showToast } from '../../utils/showToast';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { type Subject, tellLate } from './tellLate';

/** Why the entries go with the session */
type NoDraft = { isNotKept: 'nothing is entered' | 'it is a password' };

type About<Values> = (values: Values) => Subject;

type Options<Values, Saved> = {
  initial: Values;
  /** Something beside the entries would be lost too, a chosen file for one. */
  hasMore?: boolean;
  /** What is still missing or wrong; the entries are sent when there is nothing. */
  check?: (values: Values) => TextKey | undefined;
  /** Stands above what `check` says. */
  mistakeTitle?: TextKey;
  /**
   * `changes` are the entries that differ from the first ones: to change a record, only they are put
   * over what the server has by now.
   */
  save: (values: Values, changes: Partial<Values>) => Promise<Saved>;
  /** Goes back one screen when absent. `confirm` says that it is done, as `showToast` does. */
  onSaved?: (
    saved: Saved,
    leave: (way?: () => void) => void,
    confirm: (text: TextKey, more?: TextKey, isOnTop?: boolean) => void,
  ) => void;
  /** Says why the server refused. */
  onRefused?: (failure: unknown) => void;
  /** Tells of a lost connection in the form's own words. */
  onLost?: () => void;
} & (
  | {
      /** Names the form and what it is about: under it the entries outlive an expired session. */
      draft: string;
      /** Named to whoever has left the screen before the answer came. */
      about: About<Values>;
    }
  | { draft: NoDraft; about?: About<Values> }
);

/**
 * The entries of a form. They are sent once, stay as they are until the server has them, and are
 * never dropped without a question.
 */
export const useForm = <Values extends object, Saved = unknown>({
  initial,
  draft,
  hasMore = false,
  check,
  mistakeTitle,
  about,
  save,
  onSaved = (_, leave) => leave(),
  onRefused,
  onLost,
}: Options<Values, Saved>) => {
  const [first] = useState(initial);
  const [values, setValues] = useDraft(typeof draft === 'string' ? draft : undefined, first);
  const [isSaving, setSaving] = useState(false);
  const [isLost, setLost] = useState(false);
  const fields = Object.keys(values) as (keyof Values)[];
  const changed = fields.filter((field) => !isSame(values[field], first[field]));
  const isChanged = hasMore || changed.length > 0;
  const leave = useUnsavedGuard(isChanged, isSaving);
  const screen = useOwnScreen();
  /** What is being sent, with the changes since: a form that is gone has no state any more. */
  const sent = useRef(values);
  /** A sheet closes while its screen stays. */
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const submit = useOneAtATime(async () => {
    const mistake = check?.(values);
    if (mistake) return showAlert(mistake, mistakeTitle);
    setSaving(true);
    setLost(false);
    const changes = Object.fromEntries(changed.map((field) => [field, values[field]]));
    sent.current = values;
    if (typeof draft === 'string') drafts.noteBeside(draft);
    const subject = about?.(values);
    const doctor = currentSession()?.userID;
    const isLeft = () => !isOpen.current || !screen.isInFront();
    /** Patients are named to nobody else who signs in meanwhile. */
    const isSameDoctor = () => currentSession()?.userID === doctor;
    try {
      const saved = await save(values, changes as Partial<Values>);
      onSaved(saved, leave, (text, more, isOnTop = true) => {
        if (!subject || !isLeft())
          showToast(isOnTop, 'success', translate(text), more && translate(more));
        else if (isSameDoctor()) tellLate(subject, text);
      });
    } catch (failure) {
      if (!subject || !isLeft()) {
        setLost(isNetworkFailure(failure));
        tellFailure(failure, onRefused, onLost);
      } else if (isSameDoctor()) {
        if (typeof draft === 'string') drafts.putBack(draft, sent.current);
        tellFailure(
          failure,
          () => tellLate(subject, 'common.lateRefusal', reasonOf(failure)),
          () => tellLate(subject, 'common.lateLoss'),
        );
      }
    }
    setSaving(false);
  });

  return {
    values,
    /** A change that took its time is told what the entries are by then. */
    change: (changes: Partial<Values> | ((former: Values) => Partial<Values>)) => {
      const apply = (former: Values) => ({
        ...former,
        ...(typeof changes === 'function' ? changes(former) : changes),
      });
      sent.current = apply(sent.current);
      setValues(apply);
    },
    reset: () => setValues(first),
    isChanged,
    isSaving,
    /** The connection broke while the entries were being sent. */
    isLost,
    submit,
    /** For when what the form is about is gone. */
    leave,
  };
};
