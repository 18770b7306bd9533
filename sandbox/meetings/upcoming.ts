/*
 * Merges a doctor's case discussions and plain meetings into one list, ordered by when each takes
 * place next. Case rooms are found by doctor id, plain ones by account id, and nextDayOf supplies
 * the day for both.
 */
import type { UpcomingMeeting } from '../../src/api/records/workspaces.ts';
import { at, day } from '../clock.ts';
import type { Account } from '../doctors/accounts.ts';
import { workspaceById } from '../workspaces/workspaces.ts';
import { mdtRoomsOf } from './mdtRooms.ts';
import { meetRoomsOf } from './meetRooms.ts';
import { nextDayOf } from './schedule.ts';

const MEETING = 1;
const CASE_MEETING = 2;

/** A doctor's meetings of both kinds by the next time; single ones that are over are left out. */
export const upcomingMeetingsOf = ({ id, doctorId }: Account): UpcomingMeeting[] => {
  const today = day(at(0));
  const rows = [
    ...mdtRoomsOf(doctorId).map((room) => ({ room, type: CASE_MEETING })),
    ...meetRoomsOf(id).map((room) => ({ room, type: MEETING })),
  ] as const;
  // Days are compared as "YYYY-MM-DD" text, which sorts like the dates. Only the day decides what
  // is over, so a meeting of this morning stays listed until midnight.
  return rows
    .map((row) => ({ ...row, next: nextDayOf(row.room) }))
    .filter(({ next }) => next >= today)
    .toSorted((a, b) =>
      `${a.next} ${a.room.start_time}`.localeCompare(`${b.next} ${b.room.start_time}`),
    )
    .map(({ room, type }) => ({
      id: room.id,
      type: type as UpcomingMeeting['type'],
      title: room.name,
      time: room.start_time ?? '',
      repeat_type: room.repeat_type,
      ...(room.repeat_type !== 1 && { date: room.date }),
      ...(room.clinicId && { workspace_name: workspaceById(room.clinicId)?.name }),
    }));
};
