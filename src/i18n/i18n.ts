import i18n from 'i18next';
import type { LanguageCode } from './languageCodes';
import { detectWith } from './languageDetector';
import type { TextKey, TextValues } from './textKey';
import { loadTexts, texts } from './texts';

const loadLanguage = async (code: LanguageCode) => {
  const loaded = i18n.hasResourceBundle(code, 'translation') || (await loadTexts(code));
  if (typeof loaded === 'object') i18n.addResourceBundle(code, 'translation', loaded);
};

/** Until then there is no language to show a text in. */
export const languageReady = i18n.use(detectWith(loadLanguage)).init({
  resources: Object.fromEntries(
    Object.entries(texts).map(([code, translation]) => [code, { translation }]),
  ),
  fallbackLng: false,
  initAsync: false,
  interpolation: { escapeValue: false },
  returnObjects: true,
  pluralSeparator: '\0',
});

export { i18n };

/** For code outside screens; a screen takes `useText`, which redraws it when the language changes. */
export const translate = (key: TextKey, values?: TextValues): string => i18n.t(key, values ?? {});

export const changeLanguage = async (code: LanguageCode) => {
  await loadLanguage(code);
  await i18n.changeLanguage(code);
};
