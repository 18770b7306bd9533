import { useCallback } from 'react';
import { useDraft } from '../../session/useDraft';
import { useKept } from '../../session/useKept';
import { isSame } from '../../utils/isSame';
import { addChanges, type Changes, NO_CHANGES, rebaseChanges } from './formChanges';
import type { Subject } from './lateNews';
import { type SaveOptions, saveChanges } from './saveChanges';
import { type SubmitOptions, useSubmit } from './useSubmit';

/** Why what was typed needn't be kept when the session expires, nor asked about when the form is left */
type NoDraft = { isNotKept: 'nothing is entered' | 'it is a password' };

type Options<Values, Saved> = SaveOptions<Values, Saved> &
  SubmitOptions<Values, Saved> & {
    /** May change while the form is open: fields that the doctor hasn't changed follow it. */
    initial: Values;
    /**
     * There is more to lose than `values`, for example a chosen file: ask before leaving even if no
     * value has changed.
     */
    hasMore?: boolean;
    /**
     * Key under which the entries survive an expired session. It has to name the form and its record;
     * see `useWorkspaceDraftKey` for what is saved into the current workspace.
     */
    draft: string | NoDraft;
    /**
     * What was saved and for which patient, for the message shown if the doctor has left the form
     * before the answer came.
     */
    about: (values: Values) => Subject;
  };

/**
 * State of a form. A double tap sends it once, the entries stay until the server has them, and
 * leaving with unsaved entries asks first.
 */
export const useForm = <Values extends object, Saved = unknown>({
  initial,
  draft,
  hasMore = false,
  save,
  onConflict,
  describe,
  ...options
}: Options<Values, Saved>) => {
  const key = typeof draft === 'string' ? draft : undefined;
  const [changes, setChanges] = useDraft(key, NO_CHANGES as Changes<Values>);
  const values: Values = { ...initial, ...changes.mine };
  const unconfirmed = useKept<Changes<Values>[]>(key && `${key}/unconfirmed`);
  const isChanged = hasMore || !isSame(values, initial);

  /**
   * Pass a function if the change comes from something asynchronous: it gets the current entries.
   * Stays the same as long as `initial` does, so that long forms needn't be redrawn whole.
   */
  const change = useCallback(
    (edit: Partial<Values> | ((former: Values) => Partial<Values>)) =>
      setChanges((former) =>
        addChanges(
          former,
          initial,
          typeof edit === 'function' ? edit({ ...initial, ...former.mine }) : edit,
        ),
      ),
    [initial, setChanges],
  );

  /**
   * The doctor has seen that the server has these values now, so they cause no conflict when he saves
   * again.
   */
  const rebase = (theirs: Partial<Values>) =>
    setChanges((former) => rebaseChanges(former, theirs, initial));

  return {
    values,
    change,
    reset: () => setChanges(NO_CHANGES as Changes<Values>),
    rebase,
    isChanged,
    ...useSubmit({
      key,
      values,
      isChanged,
      isUnconfirmed: () => !!unconfirmed.read()?.length,
      save: (isThere) =>
        saveChanges({
          values,
          changes,
          change,
          rebase,
          unconfirmed,
          isThere,
          save,
          onConflict,
          describe,
        }),
      ...options,
    }),
  };
};
