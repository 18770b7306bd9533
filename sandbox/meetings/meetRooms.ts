import type { MdtAttachment, MeetingSchedule } from '../../src/api/records/mdtRooms.ts';
import type { MeetMember, MeetRoom } from '../../src/api/records/meetingRooms.ts';
import { accounts } from '../doctors/accounts.ts';
import { meetRoomOfCircle } from '../liveSessions/circleRooms.ts';
import { type Call, refusal } from '../router.ts';
import { Table } from '../Table.ts';
import { viewOfSchedule } from './schedule.ts';

export type MeetRoomRow = MeetingSchedule & {
  /** Accounts; the first one chairs. */
  memberIds: number[];
  workspace?: string;
  /** Its video room, once it has one */
  videoRoomId?: string;
  files: (MdtAttachment & { createdAt: Date })[];
  updatedAt: Date;
};

/** The meeting rooms of circles have numbers of their own, from 9701 on. */
export const meetRooms = new Table<MeetRoomRow>(9501);

export const meetRoomsOf = (accountId: number) =>
  meetRooms.rows.filter(({ memberIds }) => memberIds.includes(accountId));

/** Nothing for a room that doesn't exist; the app tells that to the doctor. */
export const ownMeetRoom = ({ account }: Call, id?: string) => {
  const room = meetRooms.byId(id) ?? meetRoomOfCircle(id);
  if (room && !room.memberIds.includes(account.id))
    throw refusal(403, { message: 'Not your meeting' });
  return room;
};

export const viewOfMeetRoom = ({
  memberIds: _,
  workspace: __,
  videoRoomId,
  files: ___,
  ...schedule
}: MeetRoomRow): MeetRoom => ({
  ...viewOfSchedule(schedule),
  room: { room_name: `meet-${schedule.id}`, ...(videoRoomId && { room100ms_id: videoRoomId }) },
});

export const membersOfMeetRoom = ({ memberIds }: MeetRoomRow): MeetMember[] =>
  memberIds.map((userId, index) => {
    const account = accounts.find(({ id }) => id === userId);
    const { name = '', email, avatar } = account ?? {};
    return {
      user_id: userId,
      user: { id: userId, name, email, avatar },
      ...(account && { doctor: { name, user: { avatar } } }),
      ...(index === 0 && { role: 1 }),
    };
  });
