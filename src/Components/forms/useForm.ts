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

/** Why what was typed needn't be kept when the session expires */
type NoDraft = { isNotKept: 'nothing is entered' | 'it is a password' };

type About<Values> = (values: Values) => Subject;

type Options<Values, Saved> = {
  initial: Values;
  /**
   * There is more to lose than `values`, for example a chosen file: ask before leaving even if no
   * value has changed.
   */
  hasMore?: boolean;
  /**
   * Returns what is missing or wrong, which is shown instead of saving; nothing when the form may
   * be sent.
   */
  check?: (values: Values) => TextKey | undefined;
  /** Stands above what `check` says. */
  mistakeTitle?: TextKey;
  /**
   * `changes` holds only the fields that differ from `initial`. Send just those when you update a
   * record: a colleague may have changed the other fields meanwhile.
   */
  save: (values: Values, changes: Partial<Values>) => Promise<Saved>;
  /**
   * Without it, a successful save goes back one screen. `leave` goes back (or runs `way`) without
   * the question about unsaved entries; `confirm` shows a toast, or an alert that names the patient
   * if the doctor has left the form.
   */
  onSaved?: (
    saved: Saved,
    leave: (way?: () => void) => void,
    confirm: (text: TextKey, more?: TextKey, isOnTop?: boolean) => void,
  ) => void;
  /** Shows why the server refused; the default is a general error message. */
  onRefused?: (failure: unknown) => void;
  /** Shows that the connection was lost; the default is the usual toast. */
  onLost?: () => void;
} & (
  | {
      /**
       * Key under which the entries survive an expired session. It has to name the form and its
       * record.
       */
      draft: string;
      /**
       * What was saved and for which patient, for the message shown if the doctor has left the form
       * before the answer came.
       */
      about: About<Values>;
    }
  | { draft: NoDraft; about?: About<Values> }
);

/**
 * State of a form. A double tap sends it once, the entries stay until the server has them, and
 * leaving with unsaved entries asks first.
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
  /**
   * The entries being sent, with what was typed since. A ref, because they are still needed after
   * the form has been unmounted.
   */
  const sent = useRef(values);
  /**
   * A form in a sheet can be closed while its screen stays in front, so `screen.isInFront()` isn't
   * enough.
   */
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
    /** A message that names a patient must not reach another doctor who has signed in since. */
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
    /**
     * Pass a function if the change comes from something asynchronous: it gets the current entries.
     */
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
    /** The last save failed because the connection was lost. */
    isLost,
    submit,
    /** Leaves without the question, for example because the record has been deleted. */
    leave,
  };
};
