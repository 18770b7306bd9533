import { fileTabs } from './viewFile.web';

/** A browser forgets them with their page, and the next doctor mustn't find that open. */
export const clearTemporaryFiles = async () => {
  for (const tab of fileTabs) tab.close();
  fileTabs.clear();
};
