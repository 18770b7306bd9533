/*
 * Ties the booking form to the requests that carry it out. `book` first settles the question of a
 * missing price and then submits; `checkBooking` names the first gap, and `save` creates the
 * appointment and, for an online one, its video room. Whether the room was opened travels on to
 * `onSaved`, which confirms only a complete booking but leaves in both cases. A taken slot is
 * cleared from the form while the other values stay.
 */
import { useForm } from '../../../Components/forms/useForm';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { useWorkspaceDraftKey } from '../../../session/useWorkspaceDraftKey';
import { ask } from '../../../utils/ask';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { ONLINE } from '../records';
import type { TelemedicineParams } from '../routes';
import { isTaken, useCreateAppointment, useCreateVideoRoom } from './queries';
import { type Booking, checkBooking, methods, type Wish } from './records';

/** Whether the doctor wants it so. */
const wants = (question: TextKey, yes: TextKey, title = translate('common.alert')) =>
  ask(title, translate(question), [
    { text: translate('common.cancel'), style: 'cancel', value: false },
    { text: translate(yes), value: true },
  ]);

/**
 * For every refusal other than a taken slot; the form keeps its values, so the doctor can submit
 * again.
 */
const tellNotBooked = () =>
  tell(translate('AppointmentCreate.createAppointmentFail'), {
    more: translate('common.tryAgain'),
  });

type Params = TelemedicineParams['AppointmentCreate'];

/** The form of an appointment. The screen is left once the appointment stands. */
export const useBookingForm = (
  { person_diseases_id: carePlanId, person }: Params,
  onSlotTaken: () => void,
) => {
  // The key carries the care plan's id, so bookings for different care plans don't share a draft.
  // The form and `createAppointment` get the same key.
  const draft = useWorkspaceDraftKey(`booking of ${carePlanId}`);
  const createAppointment = useCreateAppointment(carePlanId, draft);
  const { mutateAsync: createVideoRoom } = useCreateVideoRoom();

  /** An online visit can't be held without its room. */
  const openVideoRoom = async (room: Parameters<typeof createVideoRoom>[0]): Promise<boolean> => {
    // Failures end here as a question, so a missing room never counts as a refused booking. Each
    // retry uses the appointment that already exists.
    try {
      await createVideoRoom(room);
      return true;
    } catch {
      // By then the doctor may be with another patient.
      const { name } = room.person;
      const again = await wants('AppointmentCreate.noVideoRoom', 'common.reload', name);
      return again && openVideoRoom(room);
    }
  };

  // The form starts without a room and a slot, so `checkBooking` reports a gap until both are
  // chosen.
  const form = useForm<Wish, boolean>({
    initial: { person, method: methods[0], slot: null, note: '' },
    draft,
    check: checkBooking,
    about: (wish) => ({ matter: 'AppointmentCreate.createAppointment', name: wish.person?.name }),
    save: async (wish) => {
      // The cast relies on `check`: `checkBooking` returns undefined only when slot, person and
      // room are all present. Loosening it would let an incomplete wish through here.
      const booked = await createAppointment(wish as Booking);
      return booked.method !== ONLINE || openVideoRoom(booked);
    },
    onSaved: (isComplete, leave, confirm) => {
      // False means that the doctor gave up on the video room. The appointment exists all the
      // same, so the screen is left without the confirmation.
      if (isComplete) confirm('AppointmentCreate.createAppointmentSuccessfully');
      leave();
    },
    onRefused: (failure) => {
      if (!isTaken(failure)) return tellNotBooked();
      showAlert('AppointmentCreate.slotTaken');
      // `form` can be used inside its own options because this runs only after a submit, when it
      // has long been assigned. Dropping the slot makes the check ask for a new time.
      form.change({ slot: null });
      onSlotTaken();
    },
  });

  const book = useOneAtATime(async () => {
    const { slot } = form.values;
    // A price of null or undefined leads to the question, a price of 0 doesn't. Without a slot
    // there is nothing to ask, and submitting lets the check report the missing time.
    const isFree = !!slot && slot.price == null;
    if (isFree && !(await wants('AppointmentCreate.alertWorkspace', 'AppointmentCreate.create')))
      return;
    await form.submit();
  });

  return { ...form, book };
};
