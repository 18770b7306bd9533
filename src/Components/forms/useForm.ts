import { useState } from 'react';
import { tellFailure } from '../../api/tellFailure';
import type { TextKey } from '../../i18n/textKey';
import { useDraft } from '../../session/useDraft';
import { showAlert } from '../../utils/showAlert';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../utils/useUnsavedGuard';

/** Why the entries go with the session */
type NoDraft = { isNotKept: 'nothing is entered' | 'it is a password' };

type Options<Values, Saved> = {
  initial: Values;
  /** Names the form and what it is about: under it the entries outlive an expired session. */
  draft: string | NoDraft;
  /** Something beside the entries would be lost too, a chosen file for one. */
  hasMore?: boolean;
  /** What is still missing or wrong; the entries are sent when there is nothing. */
  check?: (values: Values) => TextKey | undefined;
  /** Stands above what `check` says. */
  mistakeTitle?: TextKey;
  save: (values: Values) => Promise<Saved>;
  /** Goes back one screen when absent. */
  onSaved?: (saved: Saved, leave: (way?: () => void) => void) => void;
  /** Says why the server refused. */
  onRefused?: (failure: unknown) => void;
  /** Tells of a lost connection in the form's own words. */
  onLost?: () => void;
};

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
  save,
  onSaved = (_, leave) => leave(),
  onRefused,
  onLost,
}: Options<Values, Saved>) => {
  const [first] = useState(initial);
  const [values, setValues] = useDraft(typeof draft === 'string' ? draft : undefined, first);
  const [isSaving, setSaving] = useState(false);
  const fields = Object.keys(values) as (keyof Values)[];
  const isChanged = hasMore || fields.some((field) => values[field] !== first[field]);
  const leave = useUnsavedGuard(isChanged, isSaving);

  const submit = useOneAtATime(async () => {
    const mistake = check?.(values);
    if (mistake) return showAlert(mistake, mistakeTitle);
    setSaving(true);
    try {
      onSaved(await save(values), leave);
    } catch (failure) {
      tellFailure(failure, onRefused, onLost);
    }
    setSaving(false);
  });

  return {
    values,
    /** A change that took its time is told what the entries are by then. */
    change: (changes: Partial<Values> | ((former: Values) => Partial<Values>)) =>
      setValues((former) => ({
        ...former,
        ...(typeof changes === 'function' ? changes(former) : changes),
      })),
    reset: () => setValues(first),
    isChanged,
    isSaving,
    submit,
    /** For when what the form is about is gone. */
    leave,
  };
};
