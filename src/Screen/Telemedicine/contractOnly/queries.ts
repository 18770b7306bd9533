/*
 * Loads an appointment for editing and saves its new time. Saving starts with a fresh read, so
 * that a colleague's change since the form was opened reaches `merge`, which returns the values to
 * keep. The price goes out first, then the new time, and afterwards the appointment and the
 * upcoming list are reloaded.
 */
import { backEnd } from '../../../api/backEnd';
import type { Appointment } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { useFormQuery } from '../../../api/useFormQuery';
import type { Merge } from '../../../Components/forms/saveChanges';
import { useDoctorId } from '../../../session/useDoctorId';
import { localTime } from '../../../utils/dates';
import { TIME_AND_DAY } from '../../../utils/timeFormats';
import { rescheduleBodyOf } from '../booking/records';
import { APPOINTMENT, reloadUpcoming } from '../queries';
import { ONLINE, timeText } from '../records';
import { type Rescheduling, unchanged } from './records';

/**
 * The id becomes text in the key, so 6003 and '6003' share one cache entry. `useReschedule`
 * reloads by the same key, so the two must stay alike.
 */
export const useEditedAppointment = (id: number | string) =>
  useFormQuery({
    queryKey: [APPOINTMENT, String(id)],
    queryFn: () => backEnd().getAppointmentDetail(id),
  });

/** Of an appointment that the doctor leaves where a colleague has moved it */
const presentTimes = ({ start_time, end_time }: Appointment) => ({
  appt_time: localTime(start_time).format(TIME_AND_DAY),
  appt_time_end: localTime(end_time).format(TIME_AND_DAY),
});

export const useReschedule = (appointmentId: Id | string) => {
  const doctorId = useDoctorId() ?? 0;
  const reschedule = async (merge: Merge<Rescheduling>) => {
    // Asks the back end directly and not the cache, which may still hold the time from before a
    // colleague's change.
    const appointment = await backEnd().getAppointmentDetail(appointmentId);
    const { id, invoice } = appointment;
    const { slot, time, note, price } = await merge(unchanged(appointment));
    // Without a slot nothing is sent, not even a new price.
    if (!slot) return;
    // Save the new price first, since only that may be refused for good.
    if (price && invoice) await backEnd().updateInvoice(invoice.id, { price });
    const body = rescheduleBodyOf(appointment, slot, note, doctorId);
    // The merged time differs from the slot's own when the colleague's time was kept. With 09:30
    // chosen and 14:00 kept, the two texts differ.
    const isLeft = time !== timeText(slot);
    // The present times are spread last, so they replace those of the slot, while the note and the
    // other fields are still saved.
    const moved: Appointment | null = await backEnd().updateAppoinment(
      id,
      isLeft ? { ...body, ...presentTimes(appointment) } : body,
    );
    // An empty answer still counts as saved; only the event is skipped, as its details come from
    // the answer.
    if (!moved) return;
    $amp.logEvent('Edit Appointment', {
      Screen: 'Edit Appointment',
      'Request ID': moved.request ? moved.request_id : '',
      'Person ID': moved.person_id,
      'New Time': `${moved.appt_time} - ${moved.appt_time_end}`,
      Method: moved.method === ONLINE ? 'Telemed' : 'Offline Appointment',
    });
  };
  return (merge: Merge<Rescheduling>) =>
    thenReload(reschedule(merge), () =>
      Promise.all([reload([APPOINTMENT, String(appointmentId)]), reloadUpcoming()]),
    );
};
