import type { RoomCall, RoomCallBody } from '../../src/api/records/appointments.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { countFrom } from '../Table.ts';
import { issuePass } from './passes.ts';

/** A place to meet by video. */
export type Room = {
  id: string;
  ownerId: number;
  /** Of a visit: lets the patient in, and his family. */
  patientCode?: string;
  /** Whether its owner still holds the visit */
  isHeld?: () => boolean;
  /** Whom a meeting admits, and as what; a visit admits its doctor. */
  rolesOf?: (accountId: number) => string[];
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

/** Makes a room for a visit, whose owner is its doctor. */
const createRoom = (id: string, ownerId: number, isHeld: Room['isHeld']) =>
  rooms.set(id, { id, ownerId, isHeld, patientCode: issuePass({ roomId: id, role: 'patient' }) });

/** Makes a room that its members enter with tokens. */
export const createMeetingRoom = (id: string, ownerId: number, rolesOf: Room['rolesOf']) => {
  const room: Room = { id, ownerId, rolesOf };
  rooms.set(id, room);
  return room;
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
