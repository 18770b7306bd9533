import { dropUnloadQuestion } from '../../utils/useUnloadQuestion.web';
import { withTimeout } from '../../utils/withTimeout';
import type { TabNews } from './otherTabs';

/** In milliseconds */
const ANSWER_TIME = 3000;

let channel: BroadcastChannel | undefined;

const getChannel = () => {
  channel ??= new BroadcastChannel('session');
  return channel;
};

export const otherTabs = {
  async tell(news: TabNews, store?: () => Promise<unknown>) {
    await store?.();
    getChannel().postMessage(news);
  },
  listen(onNews: (news: TabNews) => void) {
    const hear = ({ data }: MessageEvent<TabNews>) => onNews(data);
    getChannel().addEventListener('message', hear);
    return () => getChannel().removeEventListener('message', hear);
  },
  canRestart: () =>
    withTimeout(ANSWER_TIME, fetch('/', { cache: 'no-store' })).then(
      ({ ok }) => ok,
      () => false,
    ),
  async restart(lastWork?: () => Promise<unknown>) {
    await lastWork?.();
    dropUnloadQuestion();
    window.location.reload();
    // Whoever waits for it would still show something.
    await new Promise(() => {});
  },
};
