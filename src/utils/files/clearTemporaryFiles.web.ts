import { closePapers } from './viewFile.web';

/** A browser forgets them with the pages that show them. */
export const clearTemporaryFiles = async () => closePapers();
