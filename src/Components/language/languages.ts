/*
 * Maps language codes to a label and a picture, and finds the entry in force.
 */
import type { Images } from '../../Image/Images';
import { langStr } from '../../i18n/language';
import type { LanguageCode } from '../../i18n/languageCodes';
import { useText } from '../../i18n/useText';

type Look = { label: string; picture: keyof typeof Images };

/** Each in its own words */
export const languages: Record<LanguageCode, Look> = {
  vi: { label: 'Việt Nam', picture: 'VN' },
  en: { label: 'English', picture: 'UK' },
  fr: { label: 'Français', picture: 'FLAG_FR' },
};

/** The language in force. */
export const useLanguage = () => {
  // Its result isn't needed: it is called as a hook, which langStr() is not.
  useText();
  // A code without an entry gives Vietnamese.
  return languages[langStr()] ?? languages.vi;
};
