import { useState } from 'react';
import { showNetworkToast } from '../../api/networkToast';
import { reasonOf } from '../../api/reasonOf';
import { tellFailure } from '../../api/tellFailure';
import { translate } from '../../i18n/i18n';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useOneAtATime } from '../../utils/useOneAtATime';
import { lateNews, type Subject } from './lateNews';

/** Says something wherever the doctor is by then. */
type News = Pick<ReturnType<typeof lateNews>, 'tell' | 'alert'>;

type Action<Value> = {
  /** What is done and for which patient, for a doctor who has left the screen before the answer came */
  about: (value: Value) => Subject;
  /** Saves or sends. What fails is told without it. */
  run: (news: News, value: Value) => Promise<unknown>;
  /** Says what failed, unless the doctor isn't allowed to. By default, that is the server's reason. */
  onRefused?: (news: News, failure: unknown) => unknown;
};

const tellReason = (news: News, failure: unknown) =>
  news.alert(reasonOf(failure) || translate('common.unknownErrorMessage'));

/**
 * For a button that saves or sends by itself, without a form. Returns what it does, once for a double
 * tap, and whether that is under way.
 */
export const useAction = <Value = void>({ about, run, onRefused = tellReason }: Action<Value>) => {
  const screen = useOwnScreen();
  const [isBusy, setBusy] = useState(false);
  const act = useOneAtATime(async (value: Value) => {
    setBusy(true);
    const news = lateNews(about(value), screen);
    try {
      await run(news, value);
    } catch (failure) {
      tellFailure(
        failure,
        () => onRefused(news, failure),
        () => news.alert(translate('common.maybeUnsaved'), showNetworkToast),
        news.alert,
      );
    }
    setBusy(false);
  });
  return [act, isBusy] as const;
};
