/** A browser forgets them with the page. */
export const clearTemporaryFiles = async () => {};
