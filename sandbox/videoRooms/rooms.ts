import { randomInt } from 'node:crypto';
import type { RoomCall, RoomCallBody } from '../../src/api/records/appointments.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { isOpen, onSessionEnd, onSignOut, onTakeBack, type Session } from '../sessions.ts';
import { countFrom } from '../Table.ts';
import { isInRoom } from './OpenRoom.ts';

/** A place to meet by video. */
export type Room = {
  id: string;
  ownerId: number;
  /** Of a visit: whoever has it may come in as the patient. */
  patientCode?: string;
  /** Those by which its doctor comes in, and the session that has each */
  doctorCodes: Map<string, Session>;
  /** Whether its owner still holds the visit */
  isHeld?: () => boolean;
  /** Whom a meeting admits, and as what; a visit admits its doctor. */
  rolesOf?: (accountId: number) => string[];
  /** All of its members enter as presenters. */
  isAmongEquals?: boolean;
  /** Nobody may come in any more, until a host does. */
  isEnded?: boolean;
};

export const mayEnter = ({ ownerId, rolesOf, isHeld }: Room, accountId = 0, role = '') =>
  rolesOf
    ? rolesOf(accountId).includes(role)
    : role === 'doctor' && accountOfDoctor(ownerId)?.id === accountId && isHeld?.() !== false;

const rooms = new Map<string, Room>();

export const findRoom = (id: string) => rooms.get(id);

export const allRooms = () => [...rooms.values()];

/** Three groups of three letters, which nobody can find out from the number of a visit */
const newCode = () => {
  const letters = Array.from({ length: 9 }, () => String.fromCharCode(97 + randomInt(26))).join('');
  return letters.replace(/(...)(...)(...)/, '$1-$2-$3');
};

/** Makes a room for a visit. Its owner is the doctor who may read the codes. */
const createRoom = (id: string, ownerId: number, isHeld: Room['isHeld']) =>
  rooms.set(id, { id, ownerId, patientCode: newCode(), doctorCodes: new Map(), isHeld });

/** Makes a room that its members enter with tokens. */
export const createMeetingRoom = (
  id: string,
  ownerId: number,
  rolesOf: Room['rolesOf'],
  isAmongEquals = false,
) => {
  const room: Room = { id, ownerId, doctorCodes: new Map(), rolesOf, isAmongEquals };
  rooms.set(id, room);
  return room;
};

/**
 * A doctor's code for a visit's room, another one in each session. He doesn't learn the patient's: it would
 * outlast his sign-out, and admit whoever has sat at his computer for a minute.
 */
export const codeFor = ({ doctorCodes }: Room, session: Session) => {
  const known = [...doctorCodes].find(([, owner]) => owner === session)?.[0];
  const code = known ?? newCode();
  doctorCodes.set(code, session);
  return code;
};

/** Somebody else may know them, and would sit before a patient in the doctor's place. */
const endCodes = (isLost: (session: Session, roomId: string) => boolean) => {
  for (const { id, doctorCodes } of rooms.values())
    for (const [code, session] of doctorCodes) if (isLost(session, id)) doctorCodes.delete(code);
};

onTakeBack((account) => endCodes(({ accountId }) => accountId === account));
// One that has only run out lets him finish the visit that he is in, until he signs out somewhere.
onSessionEnd((ended) =>
  endCodes((session, roomId) => session === ended && !isInRoom(roomId, ended.accountId)),
);
onSignOut((account) => endCodes(({ accountId, id }) => accountId === account && !isOpen(id)));

/** The room and role that a code admits to */
export const findCode = (code: string) => {
  for (const { id, patientCode, doctorCodes } of rooms.values()) {
    const session = doctorCodes.get(code);
    if (session) return { roomId: id, role: 'doctor', accountId: session.accountId };
    if (code && code === patientCode) return { roomId: id, role: 'patient' };
  }
  return undefined;
};

const nextId = countFrom(7001);

const roomCalls = new Map<number, RoomCall>();

/** The video room of an online appointment, once it has one. */
export const roomCallOf = (appointmentId: number) => roomCalls.get(appointmentId);

/** The patient whom a room is for. */
export const guestOf = (roomId: string) =>
  [...roomCalls.values()].find(({ room100ms_id }) => room100ms_id === roomId)?.name;

/** Asked again, it gives the appointment's first room. */
export const createRoomCall = (body: RoomCallBody, isHeld?: Room['isHeld']): RoomCall => {
  const known = roomCalls.get(body.appt_id);
  if (known) return known;
  // One room under both names: the doctor finds the patient whichever way he comes in.
  const roomId = `visit-${body.appt_id}`;
  createRoom(roomId, body.doctor_id, isHeld);
  const roomCall = {
    ...body,
    id: nextId(),
    room100ms_id: roomId,
    room_name: roomId,
    token: 'ready',
  };
  roomCalls.set(body.appt_id, roomCall);
  return roomCall;
};
