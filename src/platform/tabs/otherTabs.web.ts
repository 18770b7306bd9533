import type { TabNews } from './otherTabs';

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
  /** Without the question about unsaved entries, whose form may not have closed yet. */
  restart() {
    const askNothing = (event: Event) => event.stopImmediatePropagation();
    window.addEventListener('beforeunload', askNothing, { capture: true });
    window.location.reload();
  },
};
