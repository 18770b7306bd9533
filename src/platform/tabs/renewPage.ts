/** A phone has all files of its version. */
export const renewPage = async () => {};
