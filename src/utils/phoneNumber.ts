/** A patient's number, as it is dialled in Vietnam: 0912345678 */
export const isPatientPhone = (text: string) => text.length === 10 && text.startsWith('0');

/** That of a parcel's receiver, which may begin with the country's prefix: +84912345678 */
export const isReceiverPhone = ({ length }: string) => length >= 10 && length <= 12;

/** Copied from a contact or a card, a number has gaps: 0912 345 678. Others stay as they were typed. */
export const asReceiverPhone = (text: string) => {
  const number = text.replace(/[^\d+]/g, '');
  return isReceiverPhone(number) ? number : text;
};

/** The same for a patient's, which may have the country's prefix there: +84 912 345 678 */
export const asPatientPhone = (text: string) => {
  const number = text.replace(/\D/g, '').replace(/^84(?=\d{9}$)/, '0');
  return isPatientPhone(number) ? number : text;
};
