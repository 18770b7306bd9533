import { useState } from 'react';
import { showNetworkToast } from '../../../api/BaseRequest';
import type { RequestFailure } from '../../../api/records/reply';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { useOneAtATime } from '../../../utils/useOneAtATime';

/** Says why a change couldn't be made. */
export const tell = (failure: unknown) => {
  const { status, data } = (failure as RequestFailure).response ?? {};
  if (isNetworkFailure(failure)) return showNetworkToast();
  // The end of the session is told elsewhere.
  if (status === 401) return;
  const reason = typeof data?.message === 'string' && data.message;
  alert(translate('common.alert'), reason || translate('common.unknownErrorMessage'));
};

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
