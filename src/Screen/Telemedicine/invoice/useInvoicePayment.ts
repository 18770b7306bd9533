/*
 * Gives the invoice screen its two actions, reminding the patient and confirming the payment, each
 * run through useAction. The matter and the patient's name go along, so that a refusal can still
 * say whom it concerns after the doctor has left the screen.
 */
import { backEnd } from '../../../api/backEnd';
import type { Invoice } from '../../../api/records/appointments';
import { useAction } from '../../../Components/forms/useAction';
import { translate } from '../../../i18n/i18n';
import { tell } from '../../../utils/tell';
import { logVisitEvent } from '../logVisitEvent';
import { confirmPayment, type InvoiceLink } from './queries';

const SMALL = { isSmall: true, time: 2000 };

/** What the doctor can do about the money of a visit. */
export const useInvoicePayment = (link: InvoiceLink) => {
  const [remind, isReminding] = useAction({
    about: ({ appt }: Invoice) => ({
      matter: 'InvoiceScreen.remindPayment',
      name: appt?.person?.name,
    }),
    // The order matters: a refused request throws, so neither the event nor the success message
    // follows.
    run: async (news, { id, appt }) => {
      await backEnd().notifyUnPaid(id);
      logVisitEvent('Send Payment Remind', appt);
      news.tell(translate('InvoiceScreen.sendNotiSuccessfully'), SMALL);
    },
    onRefused: (news) => {
      const failed = translate('InvoiceScreen.sendNotiFail');
      news.alert(failed, () => tell(failed, SMALL));
    },
  });

  const [confirm, isConfirming] = useAction({
    about: ({ appt }: Invoice) => ({
      matter: 'InvoiceScreen.verifyPayment',
      name: appt?.person?.name,
    }),
    // Confirming has no success message; the reloaded invoice shows the new status. A failure is
    // dropped if the invoice turns out to be paid.
    run: (_, { id }) => confirmPayment(id, link),
  });

  return { remind, confirm, isSending: isReminding || isConfirming };
};
