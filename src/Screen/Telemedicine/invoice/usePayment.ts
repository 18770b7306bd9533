import type { Invoice } from '../../../api/records/appointments';
import { translate } from '../../../i18n/i18n';
import { CallService } from '../../../platform/calls/CallService';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { logVisitEvent } from '../logVisitEvent';
import { type InvoiceLink, useConfirmPayment, useRemindOfPayment } from './queries';

/** What the doctor can do about the money of a visit. */
export const usePayment = (link: InvoiceLink) => {
  const reminder = useRemindOfPayment();
  const confirmation = useConfirmPayment(link);

  const remind = useOneAtATime(async ({ id, appt }: Invoice) => {
    try {
      await reminder.mutateAsync(id);
      logVisitEvent('Send Payment Remind', appt);
      CallService.showToast(translate('InvoiceScreen.sendNotiSuccessfully'));
    } catch {
      CallService.showToast(translate('InvoiceScreen.sendNotiFail'));
    }
  });

  const confirm = useOneAtATime(async ({ id }: Invoice) => {
    try {
      await confirmation.mutateAsync(id);
    } catch (failure) {
      // The request layer has told of a lost network.
      if (!isNetworkFailure(failure)) showAlert('common.unknownErrorMessage');
    }
  });

  return { remind, confirm, isSending: reminder.isPending || confirmation.isPending };
};
