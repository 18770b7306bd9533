import { closeLentTabs } from './lentTabs.web';

/** A browser forgets them with the pages that show them. */
export const clearTemporaryFiles = async () => closeLentTabs();
