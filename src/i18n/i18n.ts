import i18n from 'i18next';
import { initReactI18next } from 'react-i18next';
import en from './en.json';
import fr from './fr.json';
import { languageDetector } from './languageDetector';
import type { LanguageCode, TextKey, TextValues } from './textKey';
import vi from './vi.json';

i18n
  .use(initReactI18next)
  .use(languageDetector)
  .init({
    resources: { en: { translation: en }, vi: { translation: vi }, fr: { translation: fr } },
    fallbackLng: false,
    initAsync: false,
    interpolation: { escapeValue: false },
    returnObjects: true,
    pluralSeparator: '\0',
    react: { useSuspense: false },
  });

export { i18n };

/** For code outside screens; a screen takes `useText`, which redraws it when the language changes. */
export const translate = (key: TextKey, values?: TextValues): string => i18n.t(key, values ?? {});

export const changeLanguage = (code: LanguageCode) => i18n.changeLanguage(code);
