import { onlineManager } from '@tanstack/react-query';
import { useState } from 'react';
import { hideNetworkToast } from '../../api/networkToast';
import { reload } from '../../api/reload';
import { tellFailure } from '../../api/tellFailure';
import { FORM } from '../../api/useFormQuery';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useUnsavedGuard } from '../../navigation/useUnsavedGuard';
import { drafts } from '../../session/drafts';
import { useOpenDraft } from '../../session/useOpenDraft';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { isSame } from '../../utils/isSame';
import { showAlert } from '../../utils/showAlert';
import type { ToastOptions } from '../../utils/tell';
import { useIsShown } from '../../utils/useIsShown';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { lateNews, type Subject } from './lateNews';
import { Unresolved } from './saveChanges';

export type SubmitOptions<Values, Saved> = {
  /**
   * Returns what is missing or wrong, which is shown instead of saving; nothing when the form may
   * be sent.
   */
  check?: (values: Values) => TextKey | undefined;
  /**
   * Without it, a successful save goes back one screen. `leave` goes back (or runs `way`) without
   * the question about unsaved entries; `confirm` shows a toast, which names the patient if the
   * doctor has left the form.
   */
  onSaved?: (
    saved: Saved,
    leave: (way?: () => void) => void,
    confirm: (text: TextKey, options?: ToastOptions) => void,
  ) => void;
  /** Says what failed where the server gives no reason for a 403; the default is a general message. */
  onRefused?: (failure: unknown) => void;
  /** An earlier try may have saved a part: without a network, nobody says that nothing was saved. */
  isSentInParts?: boolean;
};

const tellUnsent = () => {
  hideNetworkToast();
  showAlert('common.notSent');
};

type Entries<Values, Saved> = {
  /** Of the form's draft, if its entries outlive the session */
  key?: string;
  values: Values;
  isChanged: boolean;
  /** What is saved and for which patient */
  about: (values: Values) => Subject;
  /** Whether the record may have something from earlier tries */
  isUnconfirmed: () => boolean;
  /** Asks the doctor only while he `isThere`. */
  save: (isThere: () => boolean) => Promise<Saved>;
};

/** Sends a form's entries and tells what came of it; `useForm` holds them until then. */
export const useSubmit = <Values extends object, Saved>({
  key,
  values,
  isChanged,
  about,
  isUnconfirmed,
  save,
  check,
  onSaved = (_, leave) => leave(),
  onRefused,
  isSentInParts = false,
}: Entries<Values, Saved> & SubmitOptions<Values, Saved>) => {
  const openDraft = useOpenDraft(key);
  const [isSaving, setSaving] = useState(false);
  const [isLost, setLost] = useState(false);
  const [sent, setSent] = useState<Values>();
  // The record has what he sent by now: only the answer was lost.
  if (isLost && sent && !isChanged && isSame(values, sent)) setLost(false);
  const { leave, askToLeave } = useUnsavedGuard(isChanged && !!key, {
    isSaving,
    mayBeSaved: isLost,
    areKept: drafts.areStored,
  });
  const screen = useOwnScreen();
  const isOpen = useIsShown();
  /** A form in a sheet can be closed while its screen stays in front. */
  const isInFront = () => isOpen.current && screen.isInFront();

  const submit = useOneAtATime(async () => {
    const mistake = check?.(values);
    if (mistake) return showAlert(mistake);
    setSaving(true);
    setLost(false);
    setSent(isChanged ? values : undefined);
    const late = lateNews(about(values), { isInFront });
    const mayBeThere = isLost || isSentInParts || isUnconfirmed();
    const hadNetwork = onlineManager.isOnline();
    try {
      const saved = await drafts.whileSending(openDraft, () => save(isInFront));
      if (!isOpen.current) {
        // His session has ended meanwhile: he needn't find again what is saved.
        drafts.drop(openDraft);
        // He may have opened the form again before the server had this.
        void reload(FORM);
      }
      onSaved(saved, leave, (text, options) => late.tell(translate(text), options));
    } catch (failure) {
      const tellHere = () => {
        const isUnsent = !mayBeThere && !hadNetwork && !onlineManager.isOnline();
        setLost(isNetworkFailure(failure) && !isUnsent);
        if (!(failure instanceof Unresolved))
          tellFailure(failure, onRefused, isUnsent ? tellUnsent : undefined);
      };
      if (key && !isInFront()) drafts.putBack(openDraft);
      late.tellFailure(failure, tellHere, !!key);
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
     * would be lost, or may have been saved, but not while it is being sent.
     */
    askToLeave,
  };
};
