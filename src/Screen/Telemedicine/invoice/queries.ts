import { useIsFocused } from '@react-navigation/native';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { dataOf, request } from '../../../api/request';
import { useAppSelector } from '../../../store/store';

type InvoiceLink = { id: number | string; token: string };

const invoiceKey = ({ id, token }: InvoiceLink) => ['invoice', id, token];

/** Read anew whenever the screen comes to the front: the patient may have paid meanwhile. */
export const useInvoice = (link: InvoiceLink) =>
  useQuery({
    queryKey: invoiceKey(link),
    queryFn: async () => dataOf(await request().getInvoice(link.id, { token: link.token })),
    enabled: useIsFocused(),
  });

/** The account of the current workspace that patients pay to; null when it has none. */
export const useBankAccount = () => {
  const clinic_id = useAppSelector((state) => state.WorkspaceReducer.wsID);
  return useQuery({
    queryKey: ['bank-account', clinic_id],
    queryFn: async () => dataOf(await request().getBankAccount({ clinic_id })).data[0] ?? null,
    enabled: useIsFocused(),
  });
};

export const useRemindOfPayment = () =>
  useMutation({
    mutationFn: async (invoiceId: number) => dataOf(await request().notifyUnPaid(invoiceId, {})),
  });

export const useConfirmPayment = (link: InvoiceLink) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (invoiceId: number) =>
      dataOf(await request().acceptTransaction(invoiceId, { status: 'accept' })),
    // Also after a failure: the answer may be what got lost.
    onSettled: () => cache.invalidateQueries({ queryKey: invoiceKey(link) }),
  });
};
