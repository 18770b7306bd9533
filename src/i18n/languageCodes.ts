/** The app's languages. The types check tells what else a new one needs. */
export const languageCodes = ['vi', 'en', 'fr'] as const;

export type LanguageCode = (typeof languageCodes)[number];

/** Codes of languages, and the key under which the chosen one is stored */
export const LANGUAGE = { VN: 'vi', EN: 'en', KEY: 'KEY' } as const;
