import { useState } from 'react';
import { reasonOf } from '../../../api/reasonOf';
import { thenReload } from '../../../api/reload';
import { tellFailure } from '../../../api/tellFailure';
import { lateNews, type Subject } from '../../../Components/forms/lateNews';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { tellCircleFailure } from './tellCircleFailure';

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
  const change = useOneAtATime(async (run: () => Promise<unknown>) => {
    setBusy(true);
    const late = lateNews(subject);
    await thenReload(run(), reload).catch((failure) => {
      if (isInFront()) return tellCircleFailure(failure);
      tellFailure(failure, () =>
        late.alert(translate('common.unknownErrorMessage'), reasonOf(failure)),
      );
    });
    setBusy(false);
  });
  return { isBusy, change };
};
