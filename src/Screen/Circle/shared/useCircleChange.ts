import { thenReload } from '../../../api/reload';
import type { Subject } from '../../../Components/forms/lateNews';
import { useAction } from '../../../Components/forms/useAction';

/** Makes a change in a circle. `reload` as in `thenReload`. */
export const useCircleChange = (
  subject: Subject,
  reload: () => Promise<unknown> = async () => {},
) => {
  const [change, isBusy] = useAction({
    about: () => subject,
    run: (_, run: () => Promise<unknown>) => thenReload(run(), reload),
  });
  return { isBusy, change };
};
