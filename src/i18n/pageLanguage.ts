/** A phone's screen reader finds the language by itself. */
export const setPageLanguage = (_code: string) => {};
