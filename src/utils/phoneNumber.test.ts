/*
 * Runs both formatters over the same texts, since their rules for length differ. 028 3855 4137 has
 * eleven digits: too many for a patient, within the receiver's ten to twelve.
 */
import { asPatientPhone, asReceiverPhone } from './phoneNumber';

it.each([
  ['0912 345 678', '0912345678', '0912345678'],
  ['0912.345.678', '0912345678', '0912345678'],
  // Contacts on phones put unseen signs around it.
  ['\u202A+84 912-345-678\u202C', '0912345678', '+84912345678'],
  ['028 3855 4137', '028 3855 4137', '02838554137'],
  ['0912 345', '0912 345', '0912 345'],
  ['0912345678 / 0987654321', '0912345678 / 0987654321', '0912345678 / 0987654321'],
])('takes %s for a number if it is a whole one', (text, patient, receiver) => {
  expect(asPatientPhone(text)).toBe(patient);
  expect(asReceiverPhone(text)).toBe(receiver);
});
