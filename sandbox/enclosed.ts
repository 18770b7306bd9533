/**
 * A name that somebody has chosen, to stand within quotation marks or brackets. With some of its own it
 * would end them, and go on as a colleague's word: “Ca khó”. Lan: “40 units”.
 */
export const enclosed = (name = '') => name.replace(/[\p{Ps}\p{Pe}"“”‟«»＂]/gu, '');
