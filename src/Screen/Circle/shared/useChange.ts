import { useState } from 'react';
import { reasonOf } from '../../../api/reasonOf';
import { tellFailure } from '../../../api/tellFailure';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { useOneAtATime } from '../../../utils/useOneAtATime';

/** Says why a change couldn't be made. */
export const tell = (failure: unknown) =>
  tellFailure(failure, () =>
    alert(translate('common.alert'), reasonOf(failure) || translate('common.unknownErrorMessage')),
  );

/**
 * Changes something in a circle, one thing at a time, and says why it couldn't be done. What the
 * change is about is read anew either way: only the answer may have got lost.
 */
export const useChange = (readAnew?: () => unknown) => {
  const [isBusy, setBusy] = useState(false);
  const change = useOneAtATime(async (run: () => Promise<unknown>) => {
    setBusy(true);
    await run().catch(tell);
    setBusy(false);
    readAnew?.();
  });
  return { isBusy, change };
};
