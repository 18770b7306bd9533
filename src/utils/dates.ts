import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import updateLocale from 'dayjs/plugin/updateLocale';
import utc from 'dayjs/plugin/utc';
import 'dayjs/locale/fr';
import 'dayjs/locale/vi';
import { langStr } from '../i18n/language';
import { languageCodes } from '../i18n/languageCodes';
import { DAY, LONG_DAY } from './timeFormats';

dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);
dayjs.extend(updateLocale);
dayjs.extend(utc);
dayjs.updateLocale('en', { formats: { L: DAY } });
for (const language of languageCodes) dayjs.updateLocale(language, { invalidDate: '–' });
dayjs.updateLocale('vi', { formats: { ...dayjs.Ls.vi?.formats, LL: LONG_DAY } });

/** With the names of days and months in the app's language */
export const localized = (time: Dayjs) => time.locale(langStr() || 'vi');

/**
 * Now when called without arguments, otherwise the given moment. A given `undefined` or null isn't
 * now but no time, which is formatted as "–".
 */
export const localTime = (...given: [value?: ConfigType, format?: string]) => {
  const [value = null, format] = given;
  return localized(given.length > 0 ? dayjs(value, format) : dayjs());
};

/** What the back end takes as a day and as a moment. */
export const toServerDay = (value: ConfigType) => dayjs(value).format('YYYY-MM-DD');
export const toServerTime = (value: ConfigType) => dayjs(value).format('YYYY-MM-DD HH:mm:ss');

/** A time of day, as the back end has it */
const CLOCK = 'HH:mm';
export const toServerClock = (value: ConfigType) => dayjs(value).format(CLOCK);
export const ofServerClock = (clock: string) => localTime(clock, CLOCK);
