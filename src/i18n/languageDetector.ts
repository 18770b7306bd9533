import AsyncStorage from '@react-native-async-storage/async-storage';
import type { LanguageDetectorAsyncModule } from 'i18next';
import { LANGUAGE, type LanguageCode, languageCodes } from './languageCodes';
import { setPageLanguage } from './pageLanguage';

/** The chosen language outlives sign-out and is read back before the first screen. */
const readLanguage = async (): Promise<LanguageCode> => {
  const stored = await AsyncStorage.getItem(LANGUAGE.KEY).catch(() => null);
  return languageCodes.find((code) => code === stored) ?? 'vi';
};

export const detectWith = (
  load: (code: LanguageCode) => Promise<void>,
): LanguageDetectorAsyncModule => ({
  type: 'languageDetector',
  async: true,
  init() {},
  async detect() {
    const code = await readLanguage();
    // Better in Vietnamese than without words
    return load(code).then(
      () => code,
      () => 'vi',
    );
  },
  /** Called whenever a language is set, also with the one found at the start. */
  cacheUserLanguage: (code) => {
    setPageLanguage(code);
    AsyncStorage.setItem(LANGUAGE.KEY, code).catch(() => {});
  },
});
