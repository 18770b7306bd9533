import type {
  MdtCheckin,
  MdtCheckinStatus,
  MdtMember,
  MdtRole,
  MdtRoom,
  MeetingSchedule,
} from '../../src/api/records/mdtRooms.ts';
import { HOUR, now } from '../clock.ts';
import { accountById, accountOfDoctor, doctorById } from '../doctors/accounts.ts';
import { wallTime } from '../hospitalClock.ts';
import { type Call, refusal } from '../router.ts';
import { addRooms } from '../sockets/service.ts';
import { Table } from '../Table.ts';
import { findOpenRoom, onEntry } from '../videoRooms/OpenRoom.ts';
import { workspaceById } from '../workspaces/workspaces.ts';
import { viewOfSchedule } from './schedule.ts';

export const CHAIR = 1;
export const PARTICIPANT = 2;
export const EXPERT = 3;
export const SECRETARY = 4;

export type MdtRoomRow = MeetingSchedule & {
  /** A doctor's */
  ownerId: number;
  clinicId: number;
  /** The name of its video room */
  roomName?: string;
  updatedAt: Date;
};

type MembershipRow = {
  id: number;
  roomId: number;
  doctorId: number;
  role: MdtRole;
  /** 0 asks to join. */
  status: 0 | 1;
};

type CheckinRow = {
  id: number;
  roomId: number;
  doctorId: number;
  date: string;
  status: MdtCheckinStatus;
  reason: string | null;
};

export const mdtRooms = new Table<MdtRoomRow>(9001);
export const memberships = new Table<MembershipRow>(92_001);
export const checkins = new Table<CheckinRow>(93_001);

export const membersOfRoom = (roomId: number) =>
  memberships.rows.filter((member) => member.roomId === roomId);

export const membershipIn = (roomId: number, doctorId: number) =>
  membersOfRoom(roomId).find((member) => member.doctorId === doctorId);

const isMember = (roomId: number, doctorId: number) => membershipIn(roomId, doctorId)?.status === 1;

export const mdtRoomsOf = (doctorId: number) =>
  mdtRooms.rows.filter(({ id }) => isMember(id, doctorId));

/** A room that the caller belongs to. */
export const ownMdtRoom = ({ account }: Call, id?: number | string) => {
  const room = mdtRooms.get(id);
  if (!isMember(room.id, account.doctorId))
    throw refusal(403, { message: 'Bạn không còn trong cuộc họp này.' });
  return room;
};

/** Only its members turn the slides of a room. */
addRooms((roomName, { doctorId }) => {
  const room = mdtRooms.rows.find((candidate) => candidate.roomName === roomName);
  const member = room && membershipIn(room.id, doctorId);
  return member?.status === 1 ? member : undefined;
});

export const viewOfMember = ({ id, doctorId, role, status }: MembershipRow): MdtMember => {
  const { name = '', avatar } = doctorById(doctorId) ?? {};
  const user = { name, avatar };
  const user_id = accountOfDoctor(doctorId)?.id ?? 0;
  return {
    id,
    doctor_id: doctorId,
    role,
    status,
    user,
    doctor: { id: doctorId, user_id, name, user },
  };
};

export const viewOfMdtRoom = ({
  ownerId,
  clinicId,
  roomName,
  ...schedule
}: MdtRoomRow): MdtRoom => {
  const chair = membersOfRoom(schedule.id).find(({ role }) => role === CHAIR);
  const preside = chair && doctorById(chair.doctorId);
  return {
    ...viewOfSchedule(schedule),
    ...(roomName && { room: { room_name: roomName } }),
    doctor_id: ownerId,
    clinic: { name: workspaceById(clinicId)?.name ?? '' },
    ...(preside && { preside: { name: preside.name } }),
  };
};

// Attendance

export const AWAITED = 0;
export const ONLINE = 1;
export const ABSENT = 2;
export const ON_SITE = 3;

export const viewOfCheckin = (row: CheckinRow): MdtCheckin => ({
  mdt_room_id: row.roomId,
  doctor_id: row.doctorId,
  date: row.date,
  status: row.status,
  reason_not_attend: row.reason,
  doctor: { name: doctorById(row.doctorId)?.name ?? '' },
});

type Answer = Omit<CheckinRow, 'id'>;
type Part = Pick<Answer, 'roomId' | 'doctorId' | 'date'>;

const knownAnswer = (given: Part) =>
  checkins.rows.find(
    ({ roomId, doctorId, date }) =>
      roomId === given.roomId && doctorId === given.doctorId && date === given.date,
  );

const hasCome = (answer?: Answer) => answer?.status === ONLINE || answer?.status === ON_SITE;

/** Whether he says that he isn't there, though he has entered the meeting and it still runs. */
export const isDenial = (given: Answer) => {
  const isOpen = !!findOpenRoom(mdtRooms.byId(given.roomId)?.roomName ?? '');
  const isNow = isOpen && given.date === dayOf(given.roomId);
  return isNow && !hasCome(given) && hasCome(knownAnswer(given));
};

/** One record for each room, doctor and day. */
export const checkIn = (given: Answer) => {
  const known = knownAnswer(given);
  const reason = given.status === ABSENT ? given.reason : null;
  if (known) return Object.assign(known, given, { reason });
  return checkins.add({ ...given, reason });
};

/** Notes who is in the video room or decides on a case, whatever his phone says. */
export const noteComing = (part: Part) => {
  const known = knownAnswer(part);
  return known && hasCome(known) ? known : checkIn({ ...part, status: ONLINE, reason: null });
};

/** Since when each meeting has been running, and who is in it */
const logs = new Map<number, { start: Date; doctorIds: Set<number> }>();

/** A meeting may go on after midnight; what is older was only left open. */
const isRunning = (start: Date) => now().getTime() - start.getTime() < 6 * HOUR;

const runningLog = (roomId: number) => {
  const open = logs.get(roomId);
  return open && isRunning(open.start) ? open : undefined;
};

/** Of the meeting that is running, or could begin now */
const dayOf = (roomId: number) => wallTime(runningLog(roomId)?.start ?? now()).slice(0, 10);

// A script needn't say that he has come: he would decide there, and the summary leave him out.
onEntry((roomName, accountId) => {
  const room = mdtRooms.rows.find((candidate) => candidate.roomName === roomName);
  const doctorId = accountById(accountId)?.doctorId;
  if (room && doctorId) noteComing({ roomId: room.id, doctorId, date: dayOf(room.id) });
});

export const joinLog = (roomId: number, doctorId: number) => {
  const log = runningLog(roomId) ?? { start: now(), doctorIds: new Set<number>() };
  log.doctorIds.add(doctorId);
  logs.set(roomId, log);
  return { start_time: wallTime(log.start).replace('T', ' ') };
};

/** A meeting ends when the last doctor leaves. */
export const leaveLog = (roomId: number, doctorId: number) => {
  const log = logs.get(roomId);
  log?.doctorIds.delete(doctorId);
  if (log?.doctorIds.size === 0) logs.delete(roomId);
};
