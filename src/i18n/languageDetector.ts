import AsyncStorage from '@react-native-async-storage/async-storage';
import type { LanguageDetectorAsyncModule } from 'i18next';
import { Constant } from '../utils/Constant';

/** The chosen language outlives sign-out and is read back before the first screen. */
export const readLanguage = async (): Promise<string> => {
  try {
    return (await AsyncStorage.getItem(Constant.LANGUAGE.KEY)) ?? Constant.LANGUAGE.VN;
  } catch {
    return Constant.LANGUAGE.VN;
  }
};

export const languageDetector: LanguageDetectorAsyncModule = {
  type: 'languageDetector',
  async: true,
  init() {},
  detect: readLanguage,
  cacheUserLanguage: (code) => {
    AsyncStorage.setItem(Constant.LANGUAGE.KEY, code).catch(() => {});
  },
};
