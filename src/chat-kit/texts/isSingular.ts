import { langStr } from '../../i18n/language';

/** Vietnamese has one form for any number. */
export const isSingular = (count: number) => count === 1 || langStr() === 'vi';
