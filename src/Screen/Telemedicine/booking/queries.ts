import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { backEnd } from '../../../api/backEnd';
import { pageOf } from '../../../api/pages';
import type { Appointment } from '../../../api/records/appointments';
import type { RequestFailure } from '../../../api/records/reply';
import type { Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useAppSelector } from '../../../store/store';
import { moment } from '../../../utils/dates';
import { UPCOMING, upcomingAppointments, useDoctorId } from '../queries';
import { ONLINE } from '../records';
import {
  type BookedPerson,
  type Booking,
  bookingBodyOf,
  type Place,
  type Rescheduling,
  rescheduleBodyOf,
  roomBodyOf,
} from './records';

const usePlace = (): Place => {
  const doctorId = useDoctorId() ?? 0;
  const workspaceId = useAppSelector((state) => state.WorkspaceReducer.wsID ?? 0);
  return { doctorId, workspaceId };
};

export const useConsultingRooms = () => {
  const { workspaceId } = usePlace();
  return useScreenQuery({
    queryKey: ['booking', 'rooms', workspaceId],
    queryFn: async () => {
      const params = { limit: 100, clinic_id: workspaceId };
      return (await backEnd().getConsultingRoom(params)).data;
    },
    enabled: !!workspaceId,
  });
};

/** Everybody whom the patient's app account speaks for. */
export const useAccountPersons = (accountId?: Id | null) =>
  useScreenQuery({
    queryKey: ['booking', 'persons', accountId],
    queryFn: async () => (await backEnd().getUserPerson(accountId ?? 0, { limit: 100 })).data,
    enabled: !!accountId,
  });

/** The free times of a consulting room on a day, "YYYY-MM-DD". */
export const useTimeSlots = (roomId: Id | undefined, day: string) => {
  const { doctorId } = usePlace();
  return useScreenQuery({
    queryKey: ['booking', 'slots', roomId, doctorId, day],
    queryFn: async () => {
      const params = { doctor_id: doctorId, date: day };
      return (await backEnd().getTimeslots(roomId ?? 0, params)) ?? [];
    },
    enabled: !!roomId,
  });
};

/** Somebody else was quicker. */
export const isTaken = (failure: unknown) => (failure as RequestFailure).response?.status === 409;

const findBooked = async ({ person, slot }: Booking, { doctorId }: Place) => {
  const { rows } = pageOf(await upcomingAppointments(doctorId));
  return rows.find(
    ({ patient_name, start_time }) =>
      patient_name === person.name && moment(start_time).isSame(slot.start_time),
  );
};

export const useCreateAppointment = () => {
  const place = usePlace();
  const cache = useQueryClient();
  const wasUnanswered = useRef(false);
  return useMutation({
    mutationFn: async (booking: Booking): Promise<Pick<Appointment, 'id'>> => {
      try {
        return await backEnd().createAppoinment(bookingBodyOf(booking, place));
      } catch (failure) {
        // The time may be taken by his own booking, whose answer got lost on the way.
        const mayBeOwn = wasUnanswered.current && isTaken(failure);
        const booked = mayBeOwn && (await findBooked(booking, place));
        if (booked) return booked;
        wasUnanswered.current ||= !(failure as RequestFailure).response;
        throw failure;
      }
    },
    // The doctor may look at the list already.
    onSuccess: () => void cache.invalidateQueries({ queryKey: [UPCOMING] }),
  });
};

/** The back end gives an appointment one room, however often it is asked. */
export const useCreateVideoRoom = () => {
  const place = usePlace();
  return useMutation({
    mutationFn: ({ id, person }: Pick<Appointment, 'id'> & { person: BookedPerson }) =>
      backEnd().createRoomCall(roomBodyOf(id, person, place)),
    retry: 1,
  });
};

/** The new price goes first: it is the part that may be refused for good. */
export const useReschedule = () => {
  const place = usePlace();
  return useMutation({
    mutationFn: async ({ appointment, price, ...change }: Rescheduling) => {
      const { id, invoice } = appointment;
      if (price && invoice) await backEnd().updateInvoice(invoice.id, { price });
      const body = rescheduleBodyOf(appointment, change, place);
      return await backEnd().updateAppoinment(id, body);
    },
    onSuccess: (moved) => {
      $amp.logEvent('Edit Appointment', {
        Screen: 'Edit Appointment',
        'Request ID': moved.request ? moved.request_id : '',
        'Person ID': moved.person_id,
        'New Time': `${moved.appt_time} - ${moved.appt_time_end}`,
        Method: moved.method === ONLINE ? 'Telemed' : 'Offline Appointment',
      });
    },
  });
};
