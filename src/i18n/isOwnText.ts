import { i18n } from './i18n';

type Texts = { [key: string]: string | Texts };

const valuesOf = (texts: Texts): string[] =>
  Object.values(texts).flatMap((text) => (typeof text === 'string' ? text.trim() : valuesOf(text)));

const known = new Map<string, Set<string>>();

/** Whether these are words of the app's, not the name of a patient or of a paper. */
export const isOwnText = (text: string) => {
  const { language } = i18n;
  const own =
    known.get(language) ?? new Set(valuesOf(i18n.getResourceBundle(language, 'translation')));
  known.set(language, own);
  return own.has(text.trim());
};
