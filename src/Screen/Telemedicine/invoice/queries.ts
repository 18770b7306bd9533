import { useMutation } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { APPOINTMENT } from '../queries';

export type InvoiceLink = { id: number | string; token: string };

const invoiceKey = ({ id, token }: InvoiceLink) => ['invoice', id, token];

/** Read anew whenever the screen comes to the front: the patient may have paid meanwhile. */
export const useInvoice = (link: InvoiceLink) =>
  useScreenQuery({
    queryKey: invoiceKey(link),
    queryFn: () => backEnd().getInvoice(link.id, { token: link.token }),
  });

/** The account that a clinic's patients pay to; null when it has none. */
export const useBankAccount = (clinic_id: Id | null) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['bank-account', clinic_id],
    queryFn: async () =>
      clinic_id ? ((await backEnd().getBankAccount({ clinic_id })).data[0] ?? null) : null,
  });

export const useRemindOfPayment = () =>
  useMutation({
    mutationFn: (invoiceId: number) => backEnd().notifyUnPaid(invoiceId),
  });

export const useConfirmPayment = (link: InvoiceLink) => {
  return useMutation({
    mutationFn: (invoiceId: number) =>
      thenReload(backEnd().acceptTransaction(invoiceId, { status: 'accept' }), () =>
        reload(invoiceKey(link), [APPOINTMENT]),
      ),
  });
};
