/*
 * Reads and writes the addresses of the market. The hooks serve the screens and take the user's id
 * from the session, with 0 when there is none; the plain functions are called when a form is saved
 * or an address removed. Writing doesn't refresh the lists by itself: AddressFields calls
 * reloadAddresses afterwards.
 */
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { Id } from '../../../api/records/values';
import { reload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { useFormQuery } from '../../../api/useFormQuery';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useSession } from '../../../session/useSession';
import { type AddressForm, DEFAULT, formOf } from './records';

const newest = { sort_by: 'created_at', order: 'desc', page_size: 10 } as const;

/**
 * The common start of the list keys. User id and keyword follow it, so this one entry stands for
 * the lists of all searches.
 */
const LISTS = ['get_List_Ecom_Address'];

export const reloadAddresses = () => reload(LISTS);

export const useAddresses = (keyword: string) => {
  const user_id = useSession()?.userID ?? 0;
  return usePages({
    queryKey: [...LISTS, user_id, keyword],
    load: (page_num) => backEnd().getListEcomAddress({ keyword, user_id, ...newest, page_num }),
  });
};

/**
 * The address that the doctor has marked as his usual one, read anew for each order: one from the
 * cache may be where he lived before.
 */
export const useDefaultAddress = () => {
  const user_id = useSession()?.userID ?? 0;
  return useFormQuery({
    queryKey: ['market_default_address', user_id],
    queryFn: async () => {
      // The page size of 50 comes after the spread and so replaces the 10. The default address is
      // looked for among the newest 50, and null means that none of them is marked.
      const all = { ...newest, page_num: 1, page_size: 50 };
      const { data } = await backEnd().getListEcomAddress({ user_id, ...all });
      return data.find((address) => address.default === DEFAULT) ?? null;
    },
  });
};

/** An answer without the address is a failure: it wasn't saved, or doesn't exist any more. */
const whole = <Address extends { id: Id }>(address: Address) => {
  // Covers an empty answer as well as one without an id.
  if (!address?.id) throw new Error('The shop answered without an address');
  return address;
};

export const readAddress = async (id: Id) => whole(await backEnd().getEcomAddressDetail(id));

export const useAddress = (id: Id) =>
  useFormQuery({ queryKey: ['get_Ecom_Address_Detail', id], queryFn: () => readAddress(id) });

/**
 * Compares strictly, so '1' and 1 differ. Both sides must have the shape of a form, which is why
 * the caller passes the server's address through formOf first.
 */
const isSame = (one: AddressForm, other: AddressForm) =>
  (Object.keys(one) as (keyof AddressForm)[]).every((field) => one[field] === other[field]);

export const useAddAddress = () => {
  const user_id = useSession()?.userID ?? 0;
  return useSendOnce({
    draft: 'new address',
    send: async (form: AddressForm) => whole(await backEnd().createEcomAddress(form)),
    // Looks among the newest 10 addresses for one that equals the form in every field. That is
    // where an address just created would stand, even if the answer to its request never arrived.
    find: async (form) => {
      const { data } = await backEnd().getListEcomAddress({ user_id, ...newest, page_num: 1 });
      return data.find((address) => isSame(form, formOf(address)));
    },
    // Once the address exists, a changed form updates it under its id instead of creating a second
    // one.
    edit: ({ id }, form) => changeAddress(id, form),
  });
};

export const changeAddress = async (id: Id, form: AddressForm) =>
  whole(await backEnd().updateEcomAddress(id, form));

export const removeAddress = (id: Id) => backEnd().deleteEcomAddress(id).catch(unlessGone);
