import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import type { Appointment, Invoice } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { APPOINTMENT } from '../queries';

export type InvoiceLink = { id: number | string; token: string };

const invoiceKey = ({ id, token }: InvoiceLink) => ['invoice', id, token];

/** The doctor goes back to the appointment, which would still show the former payment. */
const noteInAppointment = (cache: QueryClient, { id, status, price }: Invoice) =>
  cache.setQueriesData<Appointment>({ queryKey: [APPOINTMENT] }, (known) =>
    known?.invoice?.id === id
      ? { ...known, invoice: { ...known.invoice, status, price } }
      : undefined,
  );

/** Read anew whenever the screen comes to the front: the patient may have paid meanwhile. */
export const useInvoice = (link: InvoiceLink) =>
  useScreenQuery({
    queryKey: invoiceKey(link),
    queryFn: async ({ client }) => {
      const invoice = await backEnd().getInvoice(link.id, { token: link.token });
      if (invoice) noteInAppointment(client, invoice);
      return invoice;
    },
  });

/** The account that a clinic's patients pay to; null when it has none. */
export const useBankAccount = (clinic_id: Id | null) =>
  useScreenQuery({
    queryKey: ['bank-account', clinic_id],
    queryFn: async () =>
      clinic_id ? ((await backEnd().getBankAccount({ clinic_id })).data[0] ?? null) : null,
  });

export const useRemindOfPayment = () =>
  useMutation({
    mutationFn: (invoiceId: number) => backEnd().notifyUnPaid(invoiceId, {}),
  });

export const useConfirmPayment = (link: InvoiceLink) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: (invoiceId: number) => backEnd().acceptTransaction(invoiceId, { status: 'accept' }),
    // Also after a failure: the answer may be what got lost.
    onSettled: () => {
      // The doctor may already be back there.
      void cache.invalidateQueries({ queryKey: [APPOINTMENT] });
      return cache.invalidateQueries({ queryKey: invoiceKey(link) });
    },
  });
};
