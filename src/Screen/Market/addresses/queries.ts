import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type { EcomAddress } from '../../../api/records/market';
import type { RequestFailure } from '../../../api/records/reply';
import type { Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useSendOnce } from '../../../api/useSendOnce';
import { useSession } from '../../../session/useSession';
import { type AddressForm, formOf } from './records';

const LIST = 'get_List_Ecom_Address';
const DETAIL = 'get_Ecom_Address_Detail';

const newest = { sort_by: 'created_at', order: 'desc', page_size: 10 } as const;

export const useAddresses = (keyword: string) => {
  const user_id = useSession()?.userID ?? 0;
  return usePages({
    queryKey: [LIST, user_id, keyword],
    load: (page_num) => backEnd().getListEcomAddress({ keyword, user_id, ...newest, page_num }),
  });
};

export const useAddress = (id: Id) =>
  useScreenQuery({
    queryKey: [DETAIL, id],
    queryFn: () => backEnd().getEcomAddressDetail(id),
    // An old one would fill the form before the present one comes.
    gcTime: 0,
  });

const isSame = (one: AddressForm, other: AddressForm) =>
  (Object.keys(one) as (keyof AddressForm)[]).every((field) => one[field] === other[field]);

export const useAddAddress = () => {
  const user_id = useSession()?.userID ?? 0;
  return useSendOnce({
    send: (form: AddressForm) => backEnd().createEcomAddress(form),
    find: async (form) => {
      const { data } = await backEnd().getListEcomAddress({ user_id, ...newest, page_num: 1 });
      return data.find((address) => isSame(form, formOf(address)));
    },
  });
};

export const useAddressChanges = (id: Id) => {
  const cache = useQueryClient();
  const refresh = () => cache.invalidateQueries({ queryKey: [LIST] });

  const save = async (form: AddressForm): Promise<EcomAddress> => {
    const saved = await backEnd().updateEcomAddress(id, form);
    void refresh();
    return saved;
  };

  /** One that has gone already is as good as removed. */
  const remove = async () => {
    await backEnd()
      .deleteEcomAddress(id)
      .catch((failure: RequestFailure) => {
        if (failure.response?.status !== 404) throw failure;
      });
    void refresh();
  };

  return { save, remove };
};
