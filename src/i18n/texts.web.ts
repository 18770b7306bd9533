import type { LanguageCode } from './languageCodes';
import vi from './vi.json';

/** What the app begins with: a browser fetches another language when it is chosen. */
export const texts = { vi };

const others: Record<Exclude<LanguageCode, 'vi'>, () => Promise<{ default: object }>> = {
  en: () => import('./en.json'),
  fr: () => import('./fr.json'),
};

export const loadTexts = async (code: LanguageCode) =>
  code === 'vi' ? undefined : (await others[code]()).default;
