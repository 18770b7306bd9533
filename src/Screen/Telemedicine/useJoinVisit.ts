/*
 * Fetches the room's codes, picks the doctor's and opens the call with it. useVisitEntry runs
 * these steps and supplies the joining state, which is passed on to the caller.
 */
import { backEnd } from '../../api/backEnd';
import { rowsOf } from '../../api/pages';
import type { Appointment } from '../../api/records/appointments';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { useVisitEntry } from '../VideoVisit/shared/useVisitEntry';
import { logVisitEvent } from './logVisitEvent';

const doctorCode = async ({ room_call }: Appointment) => {
  const codes = rowsOf(await backEnd().getRoomCode(room_call?.room100ms_id ?? ''));
  // The first row with this role counts; without one the result is undefined, which the caller
  // turns into an error.
  return codes.find(({ role }) => role === 'doctor')?.code;
};

/** The way into the video visit, with the doctor's own room code. */
export const useJoinVisit = () => {
  const screen = useOwnScreen();
  const { join, ...joining } = useVisitEntry(async (appointment) => {
    const { doctor, appt_patient_visit } = appointment;
    const room_code = await doctorCode(appointment);
    // If the doctor has gone back meanwhile, don't switch on his camera.
    if (!screen.isInFront()) return;
    if (!room_code) throw new Error('The room has no code for its doctor');
    screen.navigate('MeetingCall', {
      room_code,
      username: doctor?.name,
      id: appt_patient_visit?.id,
    });
  });

  return {
    ...joining,
    join: (appointment: Appointment) => {
      // A tap during a running attempt isn't logged again, though it still reaches `join`.
      if (!joining.isJoining) logVisitEvent('Join TeleRoom', appointment);
      void join(appointment);
    },
  };
};
