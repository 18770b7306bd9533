import type { MdtCheckin, MdtMember } from '../../../api/records/mdtRooms';
import type { Peer } from '../../../platform/videoRooms/records';
import { hasCome, ONLINE } from '../records';

export type Attendance = Pick<MdtCheckin, 'doctor_id' | 'status' | 'reason_not_attend' | 'doctor'>;

/**
 * Counts everybody in the room as present, even those who excused themselves: some meetings take
 * place on another day than planned.
 */
export const withThoseInside = (
  checkins: readonly Attendance[],
  members: readonly MdtMember[] = [],
  peers: readonly Peer[] = [],
): Attendance[] => {
  const inside = members
    .filter(({ doctor }) => peers.some(({ identity }) => identity === String(doctor?.user_id)))
    .map(({ doctor_id, doctor }) => {
      const known = checkins.find((one) => one.doctor_id === doctor_id);
      if (known && hasCome(known)) return known;
      return { doctor_id, doctor, status: ONLINE, reason_not_attend: null } as const;
    });
  const isInside = (one: Attendance) => inside.some(({ doctor_id }) => doctor_id === one.doctor_id);
  return [...inside, ...checkins.filter((one) => !isInside(one))];
};
