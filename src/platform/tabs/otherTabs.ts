/** What the tabs of one browser tell each other. */
export type TabNews = 'signed in' | 'signed out' | { expiredToken: string };

/** A phone has the app open once. */
export const otherTabs = {
  /** The others read what is stored, so that has to be done first. */
  async tell(_news: TabNews, _store: () => Promise<unknown>) {},
  /** Gives what ends it. */
  listen: (_onNews: (news: TabNews) => void) => () => {},
  /** Starts this one anew, so that nothing of before stays in memory. */
  restart() {},
};
