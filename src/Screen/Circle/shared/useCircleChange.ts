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
  const screen = useOwnScreen();
  const change = useOneAtATime(async (run: () => Promise<unknown>) => {
    setBusy(true);
    const late = lateNews(subject, screen);
    await thenReload(run(), reload).catch((failure) =>
      tellFailure(failure, () => {
        const lines = [reasonOf(failure), translate('common.unknownErrorMessage')];
        late.alert(lines.filter(Boolean).join('\n'), () => tellCircleFailure(failure));
      }),
    );
    setBusy(false);
  });
  return { isBusy, change };
};
