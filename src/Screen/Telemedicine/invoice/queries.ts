import { useMutation, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useAppSelector } from '../../../store/store';

type InvoiceLink = { id: number | string; token: string };

const invoiceKey = ({ id, token }: InvoiceLink) => ['invoice', id, token];

/** Read anew whenever the screen comes to the front: the patient may have paid meanwhile. */
export const useInvoice = (link: InvoiceLink) =>
  useScreenQuery({
    queryKey: invoiceKey(link),
    queryFn: () => backEnd().getInvoice(link.id, { token: link.token }),
  });

/** The account of the current workspace that patients pay to; null when it has none. */
export const useBankAccount = () => {
  const clinic_id = useAppSelector((state) => state.WorkspaceReducer.wsID);
  return useScreenQuery({
    queryKey: ['bank-account', clinic_id],
    queryFn: async () => (await backEnd().getBankAccount({ clinic_id })).data[0] ?? null,
  });
};

export const useRemindOfPayment = () =>
  useMutation({
    mutationFn: (invoiceId: number) => backEnd().notifyUnPaid(invoiceId, {}),
  });

export const useConfirmPayment = (link: InvoiceLink) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: (invoiceId: number) => backEnd().acceptTransaction(invoiceId, { status: 'accept' }),
    // Also after a failure: the answer may be what got lost.
    onSettled: () => cache.invalidateQueries({ queryKey: invoiceKey(link) }),
  });
};
