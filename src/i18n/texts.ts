import en from './en.json';
import fr from './fr.json';
import vi from './vi.json';

/** What the app begins with: a phone carries all languages. */
export const texts = { vi, en, fr };
export const loadTexts = async (_code: string): Promise<object | undefined> => undefined;
