/*
 * Passes news between tabs over one channel, opened at first use and then kept. A page that comes
 * back from the browser's back/forward cache gives its own listeners news as well.
 */
import { dropUnloadQuestion } from '../../utils/useUnloadQuestion.web';
import type { TabNews } from './otherTabs';
import { readStartPage } from './startPage.web';

let channel: BroadcastChannel | undefined;

const getChannel = () => {
  channel ??= new BroadcastChannel('session');
  return channel;
};

export const otherTabs = {
  async tell(news: TabNews, store?: () => Promise<unknown>) {
    // The others may read the state as soon as they hear, so it is written first; if `store`
    // fails, nothing is posted.
    await store?.();
    getChannel().postMessage(news);
  },
  listen(onNews: (news: TabNews) => void) {
    const hear = ({ data }: MessageEvent<TabNews>) => onNews(data);
    const wake = ({ persisted }: PageTransitionEvent) => {
      if (persisted) onNews('awake again');
    };
    getChannel().addEventListener('message', hear);
    window.addEventListener('pageshow', wake);
    return () => {
      getChannel().removeEventListener('message', hear);
      window.removeEventListener('pageshow', wake);
    };
  },
  canRestart: async () => !!(await readStartPage()),
  async restart() {
    dropUnloadQuestion();
    window.location.reload();
    // Whoever waits for it would still show something.
    await new Promise(() => {});
  },
};
