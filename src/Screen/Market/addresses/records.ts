import type { EcomAddress } from '../../../api/records/market';
import { isReceiverPhone } from '../../../utils/phoneNumber';

/** What `default` says of the address that orders go to, and of all others */
export const DEFAULT = 2;
export const ORDINARY = 1;

/** What the form holds. A new address has no id yet. */
export type AddressForm = Omit<EcomAddress, 'id'>;

export const formOf = ({ id: _, ...entries }: EcomAddress): AddressForm => {
  const { name = '', phone = '', city = '', address = '', email = '' } = entries;
  return { name, phone, city, address, email, default: entries.default };
};

export const checkAddress = ({ name, phone, address, email }: AddressForm) =>
  name && isReceiverPhone(phone) && address && email ? undefined : 'Market.address.fillAll';

/** Street and city, of which the second may be missing */
export const addressText = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');
