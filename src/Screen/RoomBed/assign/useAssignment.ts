import { useState } from 'react';
import type { FreeBed, Reservation, ReservationPatient } from '../../../api/records/beds';
import { lateNews } from '../../../Components/forms/lateNews';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useUnsavedGuard } from '../../../navigation/useUnsavedGuard';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { logWardEvent } from '../logWardEvent';
import type { Span } from '../records';
import { bedRefusalText, tellHeldBed, tellRefusal } from '../refusals';
import { useAssignBed } from './queries';
import { startOfMove } from './records';

/** Sends the chosen bed; what was chosen stays until the server has said yes. */
export const useAssignment = (patient: ReservationPatient, previous?: Reservation) => {
  const [isSending, setSending] = useState(false);
  const assignBed = useAssignBed();
  const { leave } = useUnsavedGuard(isSending, { isSaving: isSending });
  const screen = useOwnScreen();

  const assign = useOneAtATime(async (bed: FreeBed, { timeIn, timeOut }: Span) => {
    if (previous && !startOfMove(previous).isBefore(timeOut))
      return showAlert('RoomBedScreen.timeOutGreaterTimeIn');
    setSending(true);
    const late = lateNews({ matter: 'RoomBedScreen.bedRegistration', name: patient.name }, screen);
    try {
      const times = previous ? { timeOut, previous } : { timeIn, timeOut };
      const { id, heldBed } = await assignBed({ patient, bed, ...times });
      if (!previous) logWardEvent('Checkin patient schedule', 'Assign Bed', id);
      if (heldBed) tellHeldBed(heldBed.name, heldBed.name_room);
      else
        late.tell(translate('RoomBedScreen.received'), () => tell('Đăng ký giường thành công !'));
      leave(() => {
        screen.dropStep();
        screen.replace('ReservationDetail', { reservationId: id });
      });
    } catch (failure) {
      const taken = 'RoomBedScreen.bedNotAvailable';
      const reason = bedRefusalText(failure, taken);
      late.tellFailure(failure, () => tellRefusal(failure, taken), { reason });
    }
    setSending(false);
  });

  return { assign, isSending };
};
