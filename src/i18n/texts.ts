import en from './en.json';
import fr from './fr.json';
import type { LanguageCode } from './languageCodes';
import vi from './vi.json';

/** What the app begins with: a phone carries all languages. */
export const texts = { vi, en, fr } satisfies Record<LanguageCode, object>;
export const loadTexts = async (_code: LanguageCode): Promise<object | undefined> => undefined;
