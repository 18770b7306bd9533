import { asPatientPhone } from './phoneNumber';
import { typedName } from './typedName';

/** What is searched for: a name, or a phone number, which has gaps where it was copied. */
export const searchWords = (typed: string) => {
  const words = typedName(typed);
  // A whole number may be that of a record.
  return /^\d*$|\p{L}/u.test(words) ? words : asPatientPhone(words);
};
