import { backEnd } from '../../../api/backEnd';
import type { Invoice } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { APPOINTMENT, appointmentQuery } from '../queries';
import { PAID } from './records';

export type InvoiceLink = { id: number | string; token: string };

const invoiceKey = ({ id, token }: InvoiceLink) => ['invoice', id, token];

const readInvoice = ({ id, token }: InvoiceLink) => backEnd().getInvoice(id, { token });

/** Read anew whenever the screen comes to the front: the patient may have paid meanwhile. */
export const useInvoice = (link: InvoiceLink) =>
  useScreenQuery({
    queryKey: invoiceKey(link),
    queryFn: () => readInvoice(link).catch(unlessGone),
  });

/** An invoice that was paid outlives its visit. */
export const useIsCancelled = ({ appt }: Invoice) =>
  useScreenQuery({ ...appointmentQuery(appt?.id ?? 0), enabled: !!appt?.id }).data === null;

/** The account that a clinic's patients pay to; null when it has none. */
export const useBankAccount = (clinic_id: Id | null) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['bank-account', clinic_id],
    queryFn: async () =>
      clinic_id ? ((await backEnd().getBankAccount({ clinic_id })).data[0] ?? null) : null,
  });

export const confirmPayment = (invoiceId: number, link: InvoiceLink) => {
  const confirm = async () => {
    try {
      await backEnd().acceptTransaction(invoiceId, { status: 'accept' });
    } catch (failure) {
      // A colleague was quicker, or only the answer was lost.
      const invoice = await readInvoice(link).catch(() => undefined);
      if (invoice?.status !== PAID) throw failure;
    }
  };
  return thenReload(confirm(), () => reload(invoiceKey(link), [APPOINTMENT]));
};
