/*
 * Runs a booking from the filled-in form to the closed screen. `book` asks about a slot without a
 * price, checks that time, patient and room are there, and hands the complete booking to `save`.
 * That creates the appointment first, because the video room needs its id, and then opens the room
 * for an online visit. A failed room is retried for as long as the doctor agrees, without creating
 * the appointment again.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { Id } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { alert } from '../../../utils/alert';
import { showAlert } from '../../../utils/showAlert';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { ONLINE } from '../records';
import { isTaken, useCreateAppointment, useCreateVideoRoom } from './queries';
import type { BookedPerson, Booking } from './records';

/** Whether the doctor wants it so. */
const ask = (question: TextKey, yes: TextKey) =>
  new Promise<boolean>((answer) => {
    // Each button settles the promise, so the caller can await the answer as a boolean: false for
    // cancel, true for the other one.
    alert(translate('common.alert'), translate(question), [
      { text: translate('common.cancel'), style: 'cancel', onPress: () => answer(false) },
      { text: translate(yes), onPress: () => answer(true) },
    ]);
  });

/** The form as the doctor has filled it in so far. */
type Wish = Omit<Booking, 'slot' | 'person' | 'room'> & {
  /**
   * Null until a time is chosen; `book` lets it through to `save` only once it is set.
   */
  slot: Booking['slot'] | null;
  person?: Booking['person'];
  room?: Booking['room'];
};

/** Books an appointment, says what came of it and leaves the screen once it stands. */
export const useBooking = (onSlotTaken: () => void) => {
  const navigation = useNavigation();
  const { mutateAsync: createAppointment } = useCreateAppointment();
  const { mutateAsync: createVideoRoom } = useCreateVideoRoom();
  const [isSaving, setSaving] = useState(false);

  /** An online visit can't be held without its room. */
  const openVideoRoom = async (id: Id, person: BookedPerson): Promise<boolean> => {
    // A failure is caught here and never reaches `save`, which would otherwise report the
    // appointment itself as failed although it exists. The result is false only when the doctor
    // gives up.
    try {
      await createVideoRoom({ id, person });
      return true;
    } catch {
      const again = await ask('AppointmentCreate.noVideoRoom', 'common.reload');
      // Calls itself with the same id, so each retry concerns the room alone.
      return again && openVideoRoom(id, person);
    }
  };

  const save = async (booking: Booking) => {
    try {
      const { id } = await createAppointment(booking);
      const isOnline = booking.method.id === ONLINE;
      // A visit at the clinic is complete at once; `openVideoRoom` is called only for an online
      // one.
      const isComplete = !isOnline || (await openVideoRoom(id, booking.person));
      if (isComplete) {
        showToast(true, 'success', translate('AppointmentCreate.createAppointmentSuccessfully'));
      }
      // Runs even when the room is missing, because the appointment stands. The focus is checked
      // since the doctor may have moved to another screen during the wait, and going back would
      // then close that one.
      if (navigation.isFocused()) navigation.goBack();
    } catch (failure) {
      if (isTaken(failure)) {
        showAlert('AppointmentCreate.slotTaken');
        // Lets the caller react to the lost slot; the screen stays open for another choice.
        onSlotTaken();
      } else {
        const text = translate('AppointmentCreate.createAppointmentFail');
        showToast(true, 'success', text, translate('common.tryAgain'));
      }
    }
  };

  const book = useOneAtATime(async ({ slot, person, room, ...rest }: Wish) => {
    // Only a price of null raises the question. Without a slot the value is undefined, which
    // counts as agreed, so that the check for a time below can answer instead. A price of 0 isn't
    // asked about either.
    const isAgreed =
      slot?.price !== null ||
      (await ask('AppointmentCreate.alertWorkspace', 'AppointmentCreate.create'));
    if (!isAgreed) return;
    if (!slot) return showAlert('AppointmentEditScreen.alertTime');
    if (!person) return showAlert('common.alertContent.alertPatient');
    if (!room) return showAlert('common.alertContent.alertWorkspace');
    setSaving(true);
    // After the three checks the types are narrowed, and the parts make up a full `Booking`.
    // `save` handles a refused request itself, so the saving state is reset after it too.
    await save({ ...rest, slot, person, room });
    setSaving(false);
  });

  return { book, isSaving };
};
