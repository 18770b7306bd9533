import { useState } from 'react';
import { reasonOf } from '../../../api/reasonOf';
import { tellFailure } from '../../../api/tellFailure';
import { type Subject, tellLate } from '../../../Components/forms/tellLate';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { alert } from '../../../utils/alert';
import { useOneAtATime } from '../../../utils/useOneAtATime';

/** Says why a change couldn't be made. */
export const tell = (failure: unknown) =>
  tellFailure(failure, () =>
    alert(translate('common.alert'), reasonOf(failure) || translate('common.unknownErrorMessage')),
  );

/**
 * Changes something in a circle, one thing at a time, and says why it couldn't be done: who has gone
 * on meanwhile hears what it was about. That is read anew either way: only the answer may have got lost.
 */
export const useChange = (subject: Subject, readAnew?: () => unknown) => {
  const [isBusy, setBusy] = useState(false);
  const { isInFront } = useOwnScreen();
  const tellOf = (failure: unknown) => {
    if (isInFront()) tell(failure);
    else
      tellFailure(failure, () =>
        tellLate(subject, 'common.unknownErrorMessage', reasonOf(failure)),
      );
  };
  const change = useOneAtATime(async (run: () => Promise<unknown>) => {
    setBusy(true);
    await run().catch(tellOf);
    setBusy(false);
    readAnew?.();
  });
  return { isBusy, change };
};
