/** Screen readers pronounce a page by it, and browsers offer to translate a foreign one. */
export const setPageLanguage = (code: string) => {
  document.documentElement.lang = code;
};
