/** No larger file is uploaded. */
export const limitSize = 15 * 1024 * 1024;
