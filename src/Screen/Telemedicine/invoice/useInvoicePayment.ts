import { showNetworkToast } from '../../../api/networkToast';
import type { Invoice } from '../../../api/records/appointments';
import { tellFailure } from '../../../api/tellFailure';
import { lateNews } from '../../../Components/forms/lateNews';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { logVisitEvent } from '../logVisitEvent';
import { type InvoiceLink, useConfirmPayment, useRemindOfPayment } from './queries';

const say = (text: string) => tell(text, { isSmall: true, time: 2000 });

/** What the doctor can do about the money of a visit. */
export const useInvoicePayment = (link: InvoiceLink) => {
  const screen = useOwnScreen();
  const reminder = useRemindOfPayment();
  const confirmation = useConfirmPayment(link);

  const newsOf = (matter: TextKey, { appt }: Invoice) => {
    const late = lateNews({ matter, name: appt?.person?.name }, screen);
    const tellLost = () => late.alert(translate('common.maybeUnsaved'), showNetworkToast);
    return { late, tellLost };
  };

  const remind = useOneAtATime(async (invoice: Invoice) => {
    const { late, tellLost } = newsOf('InvoiceScreen.remindPayment', invoice);
    try {
      await reminder.mutateAsync(invoice.id);
      logVisitEvent('Send Payment Remind', invoice.appt);
      const sent = translate('InvoiceScreen.sendNotiSuccessfully');
      late.tell(sent, () => say(sent));
    } catch (failure) {
      const failed = translate('InvoiceScreen.sendNotiFail');
      tellFailure(failure, () => late.alert(failed, () => say(failed)), tellLost);
    }
  });

  const confirm = useOneAtATime(async (invoice: Invoice) => {
    const { late, tellLost } = newsOf('InvoiceScreen.verifyPayment', invoice);
    try {
      await confirmation.mutateAsync(invoice.id);
    } catch (failure) {
      tellFailure(failure, () => late.alert(translate('common.unknownErrorMessage')), tellLost);
    }
  });

  return { remind, confirm, isSending: reminder.isPending || confirmation.isPending };
};
