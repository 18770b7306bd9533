/** An account and its doctor are two records with ids of their own. */
export type Id = number;

/** Shown from REST root + "storage/" + path; a full address stays as it is. */
export type StoredPath = string;

export type DateTime = string;

/** An id from a push, a link or a scanned code is text; the back end takes both. */
export type GivenId = Id | string;

/** "YYYY-MM-DD" */
export type Day = string;

/** Since 1970 */
export type Milliseconds = number;

/** Whole dong */
export type Dong = number;

/** Vietnamese, English, French */
export type LanguageNumber = 1 | 2 | 3;

/** Texts of one language. The records spell its field both ways. */
export type Translated<Texts> = Texts & { lang?: LanguageNumber; Lang?: LanguageNumber };
