import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { type SentPlan, useSendPlan } from './queries';

type Ways = { success: TextKey; fail: TextKey; leave: () => void };

/** Saves a plan and says what came of it; only a saved one lets go of its form. */
export const useSavePlan = ({ success, fail, leave }: Ways) => {
  const { mutateAsync, isPending } = useSendPlan();

  const save = useOneAtATime(async (plan: SentPlan) => {
    try {
      const { status } = await mutateAsync(plan);
      if (status === 200) showToast(false, 'success', translate(success));
      leave();
    } catch {
      // At the top, clear of the button that tries again.
      showToast(true, 'success', translate(fail), translate('common.tryAgain'));
    }
  });

  return { save, isSaving: isPending };
};
