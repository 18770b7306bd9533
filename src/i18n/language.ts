import { i18n } from './i18n';
import type { LanguageCode } from './languageCodes';

export const langStr = () => i18n.language as LanguageCode;

const numbers = { vi: 1, en: 2, fr: 3 } satisfies Record<LanguageCode, number>;

/** The back end's number of the language */
export const langNum = () => numbers[langStr()] ?? numbers.vi;
