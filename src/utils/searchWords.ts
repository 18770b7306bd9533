import { asPatientPhone } from './phoneNumber';

/**
 * What is searched for, without what nobody sees: keyboards put a blank behind each word that they
 * suggest, and some write each accent by itself. Copied names have wide or fixed blanks, and phone
 * numbers have gaps.
 */
export const searchWords = (typed: string) => {
  const words = typed.normalize('NFC').replace(/\s+/g, ' ').trim();
  // A whole number may be that of a record.
  return /^\d*$|\p{L}/u.test(words) ? words : asPatientPhone(words);
};
