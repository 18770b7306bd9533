import type { Images } from '../../Image/Images';
import { langStr } from '../../i18n/language';
import type { LanguageCode } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';

type Language = { label: string; code: LanguageCode; picture: keyof typeof Images };

/** The languages of the app, each in its own words. */
export const languages: [Language, ...Language[]] = [
  { label: 'Việt Nam', code: 'vi', picture: 'VN' },
  { label: 'English', code: 'en', picture: 'UK' },
  { label: 'Français', code: 'fr', picture: 'FLAG_FR' },
];

/** The language in force. */
export const useLanguage = () => {
  useText();
  return languages.find(({ code }) => code === langStr()) ?? languages[0];
};
