/** Only Android needs it: an iPhone always shows calls by itself, and a browser can't. */
export const callNotice = { setUp() {} };
