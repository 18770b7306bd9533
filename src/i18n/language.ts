import { i18n } from './i18n';
import type { LanguageCode } from './textKey';

export const langStr = () => i18n.language as LanguageCode;

/** The back end's number of a language: 1 Vietnamese, 2 English, 3 French. */
export const langNum = (): 1 | 2 | 3 => {
  if (i18n.language === 'en') return 2;
  return i18n.language === 'fr' ? 3 : 1;
};
