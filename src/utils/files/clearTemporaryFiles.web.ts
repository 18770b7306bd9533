import { closeLentTabs } from './lentTabs.web';

/**
 * A browser forgets them with the pages that show them. After an expired session, or on a dead line, this
 * page stays, and would list their addresses.
 */
export const clearTemporaryFiles = async () => {
  closeLentTabs();
  performance.clearResourceTimings();
};
