import { useState } from 'react';
import { thenReload } from '../../../api/reload';
import { lateNews, type Subject } from '../../../Components/forms/lateNews';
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
    await thenReload(run(), reload).catch((failure) => tellCircleFailure(failure, late.alert));
    setBusy(false);
  });
  return { isBusy, change };
};
