/** Screen readers pronounce a page by it. */
export const setPageLanguage = (code: string) => {
  document.documentElement.lang = code;
};
