import type { EcomAddress } from '../../src/api/records/market.ts';
import { refusal } from '../router.ts';
import { Table } from '../Table.ts';

type AddressRecord = EcomAddress & { ownerId: number };

export const addresses = new Table<AddressRecord>(6501);

export const addressesOf = (ownerId: number) =>
  addresses.rows.filter((address) => address.ownerId === ownerId).reverse();

export const ownAddress = (ownerId: number, id?: string) => {
  const address = addresses.byId(id);
  if (address?.ownerId !== ownerId) throw refusal(404, { message: 'No such address' });
  return address;
};

const REQUIRED = ['name', 'phone', 'address', 'email'] as const;

/** Without an earlier `address` it is a new one. */
export const saveAddress = (
  ownerId: number,
  { name, phone, city, address: street, email, default: mark }: Omit<EcomAddress, 'id'>,
  address?: AddressRecord,
) => {
  const entries = { name, phone, city: city ?? '', address: street, email };
  if (REQUIRED.some((field) => !entries[field]) || phone.length < 10 || phone.length > 12)
    throw refusal(422, { message: 'Something is missing' });
  // There is one default address at most.
  if (mark === 2) for (const other of addressesOf(ownerId)) other.default = 1;
  const record = { ...entries, default: mark === 2 ? 2 : 1, ownerId } as const;
  return address ? Object.assign(address, record) : addresses.add(record);
};
