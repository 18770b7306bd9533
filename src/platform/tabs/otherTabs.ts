/** What the tabs of one browser tell each other. */
export type TabNews =
  | 'signed in'
  | 'signing out'
  | 'signed out'
  /** From the browser: the back button has brought this tab's page back as it was left. */
  | 'awake again'
  | { expiredToken: string }
  /** The beginnings of the keys of all queries that may show what was just saved */
  | { changed: readonly (readonly unknown[])[] };

/** A phone has the app open once. */
export const otherTabs = {
  /** Tells the other tabs, after `store` has written the state that they will read. */
  async tell(_news: TabNews, _store?: () => Promise<unknown>) {},
  /** Gives what ends it. */
  listen: (_onNews: (news: TabNews) => void) => () => {},
  /** Whether this tab can be loaded anew: on a dead line a browser would show a page of its own. */
  canRestart: async () => false,
  /** Reloads this tab, so that nothing stays in memory. */
  async restart() {},
};
