import { closeLentTabs } from './lentTabs.web';

/**
 * A browser forgets them with the pages that show them, and its cache by the server's answer to the
 * sign-out.
 */
export const clearTemporaryFiles = async () => closeLentTabs();
