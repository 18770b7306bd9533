/** What an upload fails with in a browser whose file was written anew, or is gone, since it was chosen. */
export const FILE_CHANGED = 'File changed';
