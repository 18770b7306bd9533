import { showNetworkToast } from '../../../api/networkToast';
import type { Invoice } from '../../../api/records/appointments';
import { tellFailure } from '../../../api/tellFailure';
import { lateNews } from '../../../Components/forms/lateNews';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { logVisitEvent } from '../logVisitEvent';
import { type InvoiceLink, useConfirmPayment, useRemindOfPayment } from './queries';

const say = (text: TextKey) => tell(translate(text), { isSmall: true, time: 2000 });

/** What the doctor can do about the money of a visit. */
export const useInvoicePayment = (link: InvoiceLink) => {
  const { isInFront } = useOwnScreen();
  const reminder = useRemindOfPayment();
  const confirmation = useConfirmPayment(link);

  /** Messages name the patient once the doctor has left: he may be looking at another invoice. */
  const messagesOf = (matter: TextKey, { appt }: Invoice, show: (text: TextKey) => void) => {
    const late = lateNews({ matter, name: appt?.person?.name });
    const report = (text: TextKey, showHere = () => show(text)) =>
      isInFront() ? showHere() : late.alert(translate(text));
    return { late, report, reportLost: () => report('common.maybeUnsaved', showNetworkToast) };
  };

  const remind = useOneAtATime(async (invoice: Invoice) => {
    const { late, report, reportLost } = messagesOf('InvoiceScreen.remindPayment', invoice, say);
    try {
      await reminder.mutateAsync(invoice.id);
      logVisitEvent('Send Payment Remind', invoice.appt);
      const sent = 'InvoiceScreen.sendNotiSuccessfully';
      if (isInFront()) say(sent);
      else late.tell(translate(sent));
    } catch (failure) {
      tellFailure(failure, () => report('InvoiceScreen.sendNotiFail'), reportLost);
    }
  });

  const confirm = useOneAtATime(async (invoice: Invoice) => {
    const { report, reportLost } = messagesOf('InvoiceScreen.verifyPayment', invoice, showAlert);
    try {
      await confirmation.mutateAsync(invoice.id);
    } catch (failure) {
      tellFailure(failure, () => report('common.unknownErrorMessage'), reportLost);
    }
  });

  return { remind, confirm, isSending: reminder.isPending || confirmation.isPending };
};
