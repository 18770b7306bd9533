import { onlineManager } from '@tanstack/react-query';
import { useState } from 'react';
import { mayHaveArrived } from '../../api/lostAnswers';
import { hideNetworkToast } from '../../api/networkToast';
import { reasonOf } from '../../api/reasonOf';
import { reload } from '../../api/reload';
import { tellFailure } from '../../api/tellFailure';
import { FORM } from '../../api/useFormQuery';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useUnsavedGuard } from '../../navigation/useUnsavedGuard';
import { rememberDoctor } from '../../session/currentSession';
import { drafts } from '../../session/drafts';
import { useKept } from '../../session/useKept';
import { useOpenDraft } from '../../session/useOpenDraft';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import { tell } from '../../utils/tell';
import { useIsShown } from '../../utils/useIsShown';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { askWhoseVersion } from './askWhoseVersion';
import { addArrived, type Changes, keysOf, pick } from './formChanges';
import { lateNews, type Subject } from './lateNews';
import { type Merge, saveChanges, Unresolved } from './saveChanges';

export type SubmitOptions<Values, Saved> = {
  /**
   * Returns what is missing or wrong, which is shown instead of saving; nothing when the form may
   * be sent.
   */
  check?: (values: Values) => TextKey | undefined;
  /** Stands above what `check` says. */
  mistakeTitle?: TextKey;
  /**
   * To update a record, read it anew and send what `merge` returns: a colleague may have changed it
   * since the form was opened. If `merge` has to ask the doctor, `save` runs again with his answer.
   */
  save: (values: Values, merge: Merge<Values>) => Promise<Saved>;
  /**
   * The doctor and somebody else have changed the same `fields`. Returns those in which the other
   * values stay; undefined saves nothing and keeps the form open. By default the doctor is shown the
   * other texts and asked.
   */
  onConflict?: (theirs: Values, fields: (keyof Values)[]) => Promise<(keyof Values)[] | undefined>;
  /** What that question says above the texts, where nobody has changed them meanwhile */
  conflictTx?: TextKey;
  /**
   * How that question shows fields that are no texts. The doctor's values win where it can't, or
   * where both read the same.
   */
  describe?: (values: Values) => Partial<Record<keyof Values, string>>;
  /**
   * Without it, a successful save goes back one screen. `leave` goes back (or runs `way`) without
   * the question about unsaved entries; `confirm` shows a toast, which names the patient if the
   * doctor has left the form.
   */
  onSaved?: (
    saved: Saved,
    leave: (way?: () => void) => void,
    confirm: (text: TextKey, options?: Parameters<typeof tell>[1]) => void,
  ) => void;
  /** Shows why the server refused; the default is a general error message. */
  onRefused?: (failure: unknown) => void;
  /** Shows that the connection was lost; the default is the usual toast. */
  onLost?: () => void;
};

const tellUnsent = () => {
  hideNetworkToast();
  showAlert('common.notSent');
};

type Entries<Values> = {
  /** Of the form's draft, if its entries outlive the session */
  key?: string;
  values: Values;
  isChanged: boolean;
  changes: Changes<Values>;
  change: (edit: Partial<Values>) => void;
  rebase: (theirs: Partial<Values>) => void;
  /** Hears which fields of a record are sent, and of none once the server has them. */
  noteSent: (fields: (keyof Values)[]) => void;
  /** Only what was unanswered before this send still is. */
  noteRefused: () => void;
  /** What is saved and for which patient */
  about?: (values: Values) => Subject;
};

/** What becomes of a form's entries once they are sent; `useForm` holds them until then. */
export const useSubmit = <Values extends object, Saved>({
  key,
  values,
  isChanged,
  changes,
  change,
  rebase,
  noteSent,
  noteRefused,
  about,
  check,
  mistakeTitle,
  save,
  describe,
  onConflict,
  conflictTx,
  onSaved = (_, leave) => leave(),
  onRefused,
  onLost,
}: Entries<Values> & SubmitOptions<Values, Saved>) => {
  const openDraft = useOpenDraft(key);
  const [isSaving, setSaving] = useState(false);
  const [isLost, setLost] = useState(false);
  const [wasChanged, setChanged] = useState(false);
  // The record has his changes by now: only the answer was lost.
  if (isLost && wasChanged && !isChanged) setLost(false);
  const { leave, askToLeave } = useUnsavedGuard(isChanged, {
    isSaving,
    mayBeSaved: isLost,
    areKept: key ? drafts.areStored : undefined,
  });
  const screen = useOwnScreen();
  /**
   * Changes that were sent, but not confirmed: the record may have them, or a part of them. They are
   * noted before the server answers, because the session may end until then.
   */
  const unconfirmed = useKept<Changes<Values>[]>(key && `${key}/unconfirmed`);
  const isOpen = useIsShown();
  /**
   * A form in a sheet can be closed while its screen stays in front. One that says nothing of its
   * matter tells all as if it were open.
   */
  const isInFront = () => !about || (isOpen.current && screen.isInFront());

  const submit = useOneAtATime(async () => {
    const mistake = check?.(values);
    if (mistake) return showAlert(mistake, mistakeTitle);
    setSaving(true);
    setLost(false);
    setChanged(isChanged);
    const late = lateNews(about?.(values) ?? { matter: 'common.alert' }, { isInFront });
    const isSameDoctor = rememberDoctor();
    const shown = (version: Values) => ({ ...version, ...describe?.(version) });
    const resolve = async (theirs: Values, fields: (keyof Values)[]) => {
      if (!isInFront()) return undefined;
      const kept = await (onConflict
        ? onConflict(theirs, fields)
        : askWhoseVersion(shown(theirs), shown(values), fields, conflictTx));
      // While he was asked, his session may have ended, and another doctor signed in.
      if (!kept || !isSameDoctor()) return undefined;
      // Should the save fail, the form shows what he has chosen, and he isn't asked again.
      rebase(pick(theirs, fields));
      change(pick(theirs, kept));
      return kept;
    };
    const earlier = unconfirmed.read() ?? [];
    const hadNetwork = onlineManager.isOnline();
    try {
      const saved = await saveChanges({
        save: (merge) => save(values, merge),
        changesTo: (theirs) => addArrived(changes, values, theirs, earlier),
        resolve,
        onSend: (sent) => {
          unconfirmed.write([...earlier, sent]);
          noteSent(keysOf(sent.mine));
        },
      });
      unconfirmed.end();
      noteSent([]);
      if (!isOpen.current) {
        // His session has ended meanwhile: he needn't find again what is saved.
        drafts.drop(openDraft);
        // He may have opened the form again before the server had this.
        void reload(FORM);
      }
      onSaved(saved, leave, (text, options) => {
        const told = translate(text);
        late.tell(told, () => tell(told, options));
      });
    } catch (failure) {
      if (!mayHaveArrived(failure)) noteRefused();
      const tellHere = () => {
        const wasCutOff = !hadNetwork && !onlineManager.isOnline();
        // An earlier try may have arrived. A form that tells of it itself may have sent a part before.
        const isUnsent = wasCutOff && !isLost && !earlier.length && !onLost;
        setLost(isNetworkFailure(failure) && !isUnsent);
        if (!(failure instanceof Unresolved))
          tellFailure(failure, onRefused, isUnsent ? tellUnsent : onLost);
      };
      if (key && !isInFront()) drafts.putBack(openDraft);
      late.tellFailure(failure, tellHere, { reason: reasonOf(failure), isKept: !!key });
    }
    setSaving(false);
  });

  return {
    isSaving,
    /** The last save failed because the connection was lost, and the record doesn't show it yet. */
    isLost,
    submit,
    /** Leaves without the question, for example because the record has been deleted. */
    leave,
    /**
     * Carries out what ends the form, such as "cancel" or the next entry: asks first where something
     * would be lost, or may have been saved.
     */
    askToLeave,
  };
};
