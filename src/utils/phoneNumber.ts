/** A patient's number, as it is dialled in Vietnam: 0912345678 */
export const isPatientPhone = (text: string) => text.length === 10 && text.startsWith('0');

/** That of a parcel's receiver, which may begin with the country's prefix: +84912345678 */
export const isReceiverPhone = ({ length }: string) => length >= 10 && length <= 12;
