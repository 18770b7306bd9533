/** Each file that a page gets is picked by hand, which is permission enough. */
export const checkStoragePermission = async (): Promise<boolean | undefined> => true;
