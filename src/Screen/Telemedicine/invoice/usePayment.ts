/*
 * Offers reminding and confirming as two functions around mutations, and tells the doctor about
 * failures. Each one catches its own errors, so callers needn't handle a rejected request.
 */
import type { Invoice } from '../../../api/records/appointments';
import { tellFailure } from '../../../api/tellFailure';
import { translate } from '../../../i18n/i18n';
import { CallService } from '../../../platform/calls/CallService';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { logVisitEvent } from '../logVisitEvent';
import { type InvoiceLink, useConfirmPayment, useRemindOfPayment } from './queries';

/** What the doctor can do about the money of a visit. */
export const usePayment = (link: InvoiceLink) => {
  const reminder = useRemindOfPayment();
  const confirmation = useConfirmPayment(link);

  // The event and the toast come after the awaited request, so a failed reminder is neither logged
  // nor reported as sent.
  const remind = useOneAtATime(async ({ id, appt }: Invoice) => {
    try {
      await reminder.mutateAsync(id);
      logVisitEvent('Send Payment Remind', appt);
      CallService.showToast(translate('InvoiceScreen.sendNotiSuccessfully'));
    } catch (failure) {
      tellFailure(failure, () => CallService.showToast(translate('InvoiceScreen.sendNotiFail')));
    }
  });

  const confirm = useOneAtATime(async ({ id }: Invoice) => {
    try {
      await confirmation.mutateAsync(id);
    } catch (failure) {
      // No text of its own is passed here, unlike for the reminder.
      tellFailure(failure);
    }
  });

  // True while either request is pending.
  return { remind, confirm, isSending: reminder.isPending || confirmation.isPending };
};
