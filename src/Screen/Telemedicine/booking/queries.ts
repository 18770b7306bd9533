/*
 * Loads what a booking needs, namely rooms, persons and free times, and sends the booking itself.
 * The doctor and workspace from the session go into the requests through usePlace. Creating an
 * appointment runs through useSendOnce, which gets functions to send, find, edit and withdraw a
 * booking, so that repeated tries can be matched with what is already stored. Afterwards the
 * upcoming appointments are reloaded.
 */
import { useMutation } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { allRows, pageOf } from '../../../api/pages';
import type { Appointment } from '../../../api/records/appointments';
import type { RequestFailure } from '../../../api/records/reply';
import type { Id } from '../../../api/records/values';
import { thenReload } from '../../../api/reload';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { translate } from '../../../i18n/i18n';
import { useDoctorId } from '../../../session/useDoctorId';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { localTime } from '../../../utils/dates';
import { reloadUpcoming, upcomingAppointments } from '../queries';
import { timeText } from '../records';
import {
  type BookedPerson,
  type Booking,
  bookingBodyOf,
  isSameSlot,
  type Place,
  rescheduleBodyOf,
  roomBodyOf,
} from './records';

/**
 * A missing id becomes 0, so that Place always holds values; useRoomsToBook takes workspace 0 as
 * having no rooms and sends no request.
 */
const usePlace = (): Place => {
  const doctorId = useDoctorId() ?? 0;
  const workspaceId = useWorkspaceId() ?? 0;
  return { doctorId, workspaceId };
};

export const useRoomsToBook = () => {
  const { workspaceId } = usePlace();
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: ['booking', 'rooms', workspaceId],
    queryFn: async () =>
      workspaceId
        ? allRows((page) =>
            backEnd().getConsultingRoom({ limit: 100, page, clinic_id: workspaceId }),
          )
        : [],
  });
};

/** Everybody whom the patient's app account speaks for; without one, himself alone. */
export const useAccountPersons = (person?: BookedPerson) =>
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['booking', 'persons', person?.id],
    queryFn: async (): Promise<BookedPerson[]> => {
      // No account means no request: the person alone is the list, or it is empty if there is no
      // person either.
      if (!person?.user_id) return person ? [person] : [];
      return (await backEnd().getUserPerson(person.user_id, { limit: 100 })).data;
    },
  });

/** The free times of a consulting room on a day, "YYYY-MM-DD". */
export const useTimeSlots = (roomId: Id | undefined, day: string) => {
  const { doctorId } = usePlace();
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: ['booking', 'slots', roomId, doctorId, day],
    // The query is disabled until a room is known, so the 0 is there to satisfy the type. A reply
    // without a list counts as no free times.
    queryFn: async () => {
      const params = { doctor_id: doctorId, date: day };
      return (await backEnd().getTimeslots(roomId ?? 0, params)) ?? [];
    },
    enabled: !!roomId,
  });
};

/** Somebody else was quicker. */
export const isTaken = (failure: unknown) => (failure as RequestFailure).response?.status === 409;

/** An appointment that stands, as it was booked. */
type Booked = Pick<Appointment, 'id' | 'method'> & Pick<Booking, 'person'>;

/**
 * Recognises a booking among the upcoming appointments by the patient's name and the start time,
 * and gives undefined if there is no match. The result has the same shape as that of send.
 */
const findBooked = async ({ person, slot }: Booking, { doctorId }: Place) => {
  const { rows } = pageOf(await upcomingAppointments(doctorId));
  const booked = rows.find(
    ({ patient_name, start_time }) =>
      patient_name === person.name && localTime(start_time).isSame(slot.start_time),
  );
  return booked && { id: booked.id, method: booked.method, person };
};

/**
 * Whether a stored booking can be turned into the new one: only its time and note can be changed.
 */
const canMove = (former: Booking, { person, room, method, slot }: Booking) =>
  former.person.id === person.id &&
  former.room.id === room.id &&
  former.method.id === method.id &&
  former.slot.price === slot.price;

/**
 * A change from 9:00 to 10:00 at the same price, with person, room and method unchanged, meets
 * canMove and can be an edit; a different price rules that out.
 */
export const useCreateAppointment = (carePlanId: Id, draft: string) => {
  const place = usePlace();
  const bookOnce = useSendOnce<Booking, Booked>({
    draft,
    send: async (booking) => {
      const { id } = await backEnd().createAppoinment(bookingBodyOf(booking, carePlanId, place));
      return { id, method: booking.method.id, person: booking.person };
    },
    find: (booking) => findBooked(booking, place),
    // The stored appointment is read first because the body of the update is built from it, with
    // only the new time and note taken from the booking.
    edit: async ({ id }, { slot, note }) => {
      const appointment = await backEnd().getAppointmentDetail(id);
      const body = rescheduleBodyOf(appointment, slot, note, place.doctorId);
      await backEnd().updateAppoinment(id, body);
    },
    canEdit: canMove,
    withdraw: ({ id }) => backEnd().deleteAppoinment(id),
    // A further booking may stand beside the former one only if it is for another slot.
    canAdd: (former, { slot }) => !isSameSlot(former.slot, slot),
    describe: ({ person, slot, method }) =>
      [person.name, timeText(slot), translate(method.label)].join(', '),
  });
  // Nobody waits for the list: the video room comes next.
  return (booking: Booking) => thenReload(bookOnce(booking), () => void reloadUpcoming());
};

/** The back end gives an appointment one room, however often it is asked. */
export const useCreateVideoRoom = () => {
  const place = usePlace();
  return useMutation({
    // Since a repeated request yields the same room, one automatic retry can't leave a second one
    // behind.
    mutationFn: ({ id, person }: Pick<Appointment, 'id'> & { person: BookedPerson }) =>
      backEnd().createRoomCall(roomBodyOf(id, person, place)),
    retry: 1,
  });
};
