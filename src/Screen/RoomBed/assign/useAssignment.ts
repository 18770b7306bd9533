/*
 * Carries out the assignment of a bed and deals with its outcome. A span that can't work for a
 * move is stopped before sending; otherwise useAssignBed sends it, the user is told the result,
 * and the stay's own screen takes the place of this one. A refusal goes to onRefused and leaves
 * the screen as it was.
 */
import type { FreeBed, Reservation, ReservationPatient } from '../../../api/records/beds';
import { useAction } from '../../../Components/forms/useAction';
import { translate } from '../../../i18n/i18n';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useUnsavedGuard } from '../../../navigation/useUnsavedGuard';
import { showAlert } from '../../../utils/showAlert';
import { logWardEvent } from '../logWardEvent';
import type { Span } from '../records';
import { bedRefusalText, tellHeldBed, tellRefusal } from '../refusals';
import { useAssignBed } from './queries';
import { startOfMove } from './records';

const TAKEN = 'RoomBedScreen.bedNotAvailable';

/** Sends the chosen bed; what was chosen stays until the server has said yes. */
export const useAssignment = (patient: ReservationPatient, previous?: Reservation) => {
  const assignBed = useAssignBed();
  const screen = useOwnScreen();

  const [assign, isSending] = useAction({
    about: () => ({ matter: 'RoomBedScreen.bedRegistration', name: patient.name }),
    run: async (news, { bed, span }: { bed: FreeBed; span: Span }) => {
      const { timeIn, timeOut } = span;
      // The start of a move is worked out anew here, since it shifts while the screen is open. If
      // the stay is to begin at 14:00 and that is still ahead, an end of 14:00 is turned down and
      // 14:30 passes.
      if (previous && !startOfMove(previous).isBefore(timeOut))
        return showAlert('RoomBedScreen.timeOutGreaterTimeIn');
      const times = previous ? { timeOut, previous } : { timeIn, timeOut };
      const { id, heldBed } = await assignBed({ patient, bed, ...times });
      // A move isn't logged, only a first assignment.
      if (!previous) logWardEvent('Checkin patient schedule', 'Assign Bed', id);
      if (heldBed) tellHeldBed(heldBed.name, heldBed.name_room);
      else news.tell('Đăng ký giường thành công !');
      leave(() => {
        screen.dropStep();
        screen.replace('ReservationDetail', { reservationId: id });
      });
    },
    // A refusal without a text of its own gets the general message.
    onRefused: (news, failure) =>
      news.alert(bedRefusalText(failure, TAKEN) ?? translate('common.unknownErrorMessage'), () =>
        tellRefusal(failure, TAKEN),
      ),
  });
  // The guard needs isSending, so it comes after useAction; run can still use leave because it
  // reads it only when called.
  const { leave } = useUnsavedGuard(isSending, { isSaving: isSending });

  return { assign, isSending };
};
