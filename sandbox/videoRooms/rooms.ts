import { randomInt } from 'node:crypto';
import type { RoomCall, RoomCallBody } from '../../src/api/records/appointments.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { onTakeBack } from '../sessions.ts';
import { countFrom } from '../Table.ts';

/** A place to meet by video. Whoever has a code for it may enter in that role. */
export type Room = {
  id: string;
  ownerId: number;
  codes: { role: string; code: string }[];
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

/** Makes a room with a code for each role. Its owner is the doctor who may read the codes. */
const createRoom = (id: string, ownerId: number, isHeld: Room['isHeld']) => {
  const codes = ['doctor', 'patient'].map((role) => ({ role, code: newCode() }));
  const room: Room = { id, ownerId, codes, isHeld };
  rooms.set(id, room);
  return room;
};

/** Makes a room that its members enter with tokens. */
export const createMeetingRoom = (
  id: string,
  ownerId: number,
  rolesOf: Room['rolesOf'],
  isAmongEquals = false,
) => {
  const room: Room = { id, ownerId, codes: [], rolesOf, isAmongEquals };
  rooms.set(id, room);
  return room;
};

/** Somebody else may know the codes by which a doctor enters his rooms. */
export const renewCodes = (accountId: number, isMeant = (_: Room) => true) => {
  for (const room of rooms.values())
    for (const entry of room.codes)
      if (entry.role === 'doctor' && mayEnter(room, accountId, 'doctor') && isMeant(room))
        entry.code = newCode();
};

onTakeBack((accountId) => renewCodes(accountId));

/** The room and role that a code admits to; only the room's doctor learns the one for doctors. */
export const findCode = (code: string) => {
  for (const room of rooms.values()) {
    const entry = room.codes.find((candidate) => candidate.code === code);
    const owner = entry?.role === 'doctor' ? accountOfDoctor(room.ownerId) : undefined;
    if (entry) return { roomId: room.id, role: entry.role, accountId: owner?.id };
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
