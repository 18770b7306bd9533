/** Codes of languages, and the key under which the chosen one is stored */
export const LANGUAGE = { VN: 'vi', EN: 'en', KEY: 'KEY' } as const;
