import type { DoctorWorkingTimeBody } from '../../src/api/records/workspaces.ts';
import { workspacesOf } from '../workspaces/workspaces.ts';
import { consultingRooms, workingTime } from './samples.ts';

export type RoomWeek = DoctorWorkingTimeBody['list_dr_wt'][number];

const allRooms = Object.values(consultingRooms);

export const roomById = (id: number) => allRooms.find((room) => room.id === id);

export const roomsOfClinic = (clinicId: number) =>
  allRooms.filter(({ clinic_id }) => clinic_id === clinicId);

const weeks = new Map(workingTime);

/** A doctor's week in each room in which he receives. Nobody is booked where he works no more. */
export const workingTimeOf = (doctorId: number) => {
  const clinics = workspacesOf(doctorId).map(({ id }) => id);
  return (weeks.get(doctorId) ?? []).filter(({ cr_id }) =>
    clinics.includes(roomById(cr_id)?.clinic_id ?? 0),
  );
};

/** The rooms that are not among the changed ones keep their week. */
export const changeWorkingTime = (doctorId: number, changed: RoomWeek[]) => {
  const ids = new Set(changed.map(({ cr_id }) => cr_id));
  const untouched = workingTimeOf(doctorId).filter(({ cr_id }) => !ids.has(cr_id));
  weeks.set(doctorId, [...changed, ...untouched]);
};
