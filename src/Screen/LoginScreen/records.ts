import type { Images } from '../../Image/Images';
import type { LanguageCode } from '../../i18n/textKey';

type Language = { label: string; code: LanguageCode; picture: keyof typeof Images };

/** The languages of the app, each in its own words. */
export const languages: Language[] = [
  { label: 'Việt Nam', code: 'vi', picture: 'VN' },
  { label: 'English', code: 'en', picture: 'UK' },
  { label: 'Français', code: 'fr', picture: 'FLAG_FR' },
];
