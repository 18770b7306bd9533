// How days and times are written on all screens, for `format`. The examples are 9:05 on February 3.

/** 03/02/2026 */
export const DAY = 'DD/MM/YYYY';
/** 03/02/26 */
export const SHORT_DAY = 'DD/MM/YY';
/** 3/2/2026 */
export const PLAIN_DAY = 'D/M/YYYY';
/** 03/02 */
export const DAY_OF_YEAR = 'DD/MM';
/** 03-02-2026 */
export const DASHED_DAY = 'DD-MM-YYYY';
/** 03 tháng 2, 2026 */
export const LONG_DAY = 'DD MMMM, YYYY';
/** Thg 2 2026 */
export const MONTH = 'MMM YYYY';
/** "Tháng 02, 2026", with the word for a month in the doctor's language */
export const monthAfter = (word: string) => `[${word}] MM, YYYY`;

/** 09:05 */
export const TIME = 'HH:mm';
/** 09:05:00 */
export const EXACT_TIME = 'HH:mm:ss';
/** 09:05 AM */
export const HALF_DAY_TIME = 'hh:mm A';
/** 9:05 AM */
export const PLAIN_TIME = 'h:mm A';
/** 09:05, but 9:05 AM in English */
export const LOCAL_TIME = 'LT';

/** 09:05 03/02/2026. Where a sign stands between them, a screen joins them itself: `${TIME} - ${DAY}` */
export const TIME_AND_DAY = `${TIME} ${DAY}`;
