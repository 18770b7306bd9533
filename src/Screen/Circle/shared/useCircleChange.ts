import { useState } from 'react';
import { reasonOf } from '../../../api/reasonOf';
import { thenReload } from '../../../api/reload';
import { tellFailure } from '../../../api/tellFailure';
import { type Subject, tellLate } from '../../../Components/forms/tellLate';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { alert } from '../../../utils/alert';
import { useOneAtATime } from '../../../utils/useOneAtATime';

/** Says why a change couldn't be made. */
export const tellCircleFailure = (failure: unknown) =>
  tellFailure(failure, () =>
    alert(translate('common.alert'), reasonOf(failure) || translate('common.unknownErrorMessage')),
  );

/**
 * Makes a change in a circle, one at a time, and says why if it fails (naming the subject if the
 * doctor has left the screen). `reload` as in `thenReload`.
 */
export const useCircleChange = (
  subject: Subject,
  reload: () => Promise<unknown> = async () => {},
) => {
  const [isBusy, setBusy] = useState(false);
  const { isInFront } = useOwnScreen();
  const tellOf = (failure: unknown) => {
    if (isInFront()) tellCircleFailure(failure);
    else
      tellFailure(failure, () =>
        tellLate(subject, 'common.unknownErrorMessage', reasonOf(failure)),
      );
  };
  const change = useOneAtATime(async (run: () => Promise<unknown>) => {
    setBusy(true);
    await thenReload(run(), reload).catch(tellOf);
    setBusy(false);
  });
  return { isBusy, change };
};
