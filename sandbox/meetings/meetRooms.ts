import type { MdtAttachment, MeetingSchedule } from '../../src/api/records/mdtRooms.ts';
import type { MeetMember, MeetRoom } from '../../src/api/records/meetingRooms.ts';
import { circles, joinedMembers, types } from '../circles/circles.ts';
import { at, day } from '../clock.ts';
import { accountById } from '../doctors/accounts.ts';
import { meetingOf } from '../liveSessions/circleRooms.ts';
import { type Call, refusal } from '../router.ts';
import { Table } from '../Table.ts';
import { viewOfSchedule } from './schedule.ts';

export type MeetRoomRow = MeetingSchedule & {
  /** Accounts; the first one chairs. */
  memberIds: number[];
  /** The workspace whose meeting it is */
  clinicId?: number;
  /** Its video room, once it has one */
  videoRoomId?: string;
  files: (MdtAttachment & { createdAt: Date })[];
  updatedAt: Date;
};

/** The meeting rooms of circles have numbers of their own, from 9701 on. */
export const meetRooms = new Table<MeetRoomRow>(9501);

export const meetRoomsOf = (accountId: number) =>
  meetRooms.rows.filter(({ memberIds }) => memberIds.includes(accountId));

/** The room of a closed circle as the meetings know theirs; it is open every day, in nobody's list. */
const meetRoomOfCircle = (meetRoomId: unknown): MeetRoomRow | undefined => {
  const circle = circles.rows.find(
    ({ type, meet_room_id }) => type === types.closed && meet_room_id === Number(meetRoomId),
  );
  if (!circle) return undefined;
  const owner = circle.created_by;
  const others = joinedMembers(circle.id).filter(({ userId }) => userId !== owner);
  return {
    id: circle.meet_room_id,
    name: circle.name,
    videoRoomId: meetingOf(circle.id),
    date: day(at(0)),
    start_time: '00:00:00',
    repeat_type: 1,
    files: [],
    updatedAt: at(0),
    memberIds: [owner, ...others.map(({ userId }) => userId)],
  };
};

/** Nothing for a room that doesn't exist; the app tells that to the doctor. */
export const ownMeetRoom = ({ account }: Call, id?: string) => {
  const room = meetRooms.byId(id) ?? meetRoomOfCircle(id);
  if (room && !room.memberIds.includes(account.id))
    throw refusal(403, { message: 'Bạn không còn trong cuộc họp này.' });
  return room;
};

export const viewOfMeetRoom = ({
  memberIds: _,
  clinicId: __,
  videoRoomId,
  files: ___,
  ...schedule
}: MeetRoomRow): MeetRoom => ({
  ...viewOfSchedule(schedule),
  room: { room_name: `meet-${schedule.id}`, ...(videoRoomId && { room100ms_id: videoRoomId }) },
});

export const membersOfMeetRoom = ({ memberIds }: MeetRoomRow): MeetMember[] =>
  memberIds.map((userId, index) => {
    const account = accountById(userId);
    const { name = '', email, avatar } = account ?? {};
    return {
      user_id: userId,
      user: { id: userId, name, email, avatar },
      ...(account && { doctor: { name, user: { avatar } } }),
      ...(index === 0 && { role: 1 }),
    };
  });
