import { randomUUID } from 'node:crypto';
import type { Server } from 'socket.io';
import { isStreamViewer } from '../../src/platform/videoRooms/isStreamViewer.ts';
import type {
  ClientMessages,
  Entry,
  ServerMessages,
} from '../../src/platform/videoRooms/protocol.ts';
import { onSignOut, onTakeBack } from '../sessions.ts';
import { afterAbsence } from '../sockets/afterAbsence.ts';
import { followRoom } from './cast.ts';
import { obeyHosts, type RoomSeat } from './hosts.ts';
import { openRoom } from './OpenRoom.ts';
import { admissionOf } from './passes.ts';
import { findRole, roles } from './roles.ts';
import { findRoom, mayEnter } from './rooms.ts';

type Seat = RoomSeat & { entry: Entry };

/** A member may lose his connection for this long without losing his place. */
const AWAY_TIME = 20_000;

/** None are needed between browsers on one machine. */
const iceServers: RTCIceServer[] = [];

/** The room and role that a pass opens, or why it opens none. */
const admit = ({ pass, roomName = '' }: Entry) => {
  const admission = admissionOf(pass);
  const room = findRoom(admission?.roomId ?? roomName);
  const role = findRole(admission?.role ?? '');
  if (!admission || !room || !role) return 'refused';
  // He may have been taken out of the circle since he got his token.
  if (admission.accountId !== undefined && !mayEnter(room, admission.accountId, role.name))
    return 'refused';
  // One speaker of many could close a hall for good: hosts open it again.
  if (room.isEnded && !role.permissions.removeOthers) return 'ended';
  return { ...admission, role, roomId: room.id, known: room };
};

/** People who see and hear each other in video rooms. */
export const videoRoomService = (io: Server) => {
  const line = io.of('/rooms') as unknown as ReturnType<
    Server<ClientMessages, ServerMessages>['of']
  >;
  const seats = new Map<string, Seat>();

  /** Whoever acts by a key, while he is in the room. */
  const seatOf = (key: string) => {
    const seat = seats.get(key);
    return seat?.room.places.includes(seat.place) ? seat : undefined;
  };

  const leave = (key: string) => {
    const seat = seatOf(key);
    seats.delete(key);
    if (!seat) return;
    seat.room.remove(seat.place);
    followRoom(seat.room);
  };

  /** Out with whoever came by a pass of his that is good no more */
  const putOut = (accountId: number) => {
    for (const [key, { entry, place, room }] of seats) {
      if (place.accountId !== accountId || !seatOf(key) || admit(entry) !== 'refused') continue;
      room.remove(place, 'removed');
      followRoom(room);
    }
  };
  onTakeBack(putOut);
  onSignOut(putOut);

  const waitFor = afterAbsence(line.adapter.rooms, AWAY_TIME, leave);

  line.on('connection', (socket) => {
    socket.on('ping', (answer) => answer());
    obeyHosts(socket, seatOf);
    socket.on('enter', (entry, answer) => {
      const admission = admit(entry);
      if (typeof admission === 'string') return answer({ refusal: admission });
      const { roomId, role, accountId, known } = admission;
      known.isEnded = false;
      const room = openRoom(roomId);
      if (accountId !== undefined && !isStreamViewer(role)) room.removeAccount(accountId);
      const key = randomUUID();
      const { name, metadata } = entry;
      const place = room.enter({
        name,
        metadata,
        accountId,
        role,
        tell: (message, ...values) => line.to(key).emit(message, ...values),
        cutLine() {
          for (const id of line.adapter.rooms.get(key) ?? []) line.sockets.get(id)?.conn.close();
        },
      });
      seats.set(key, { place, room, entry });
      socket.join(key);
      const { members } = room;
      const notes = room.notesFor(place);
      answer({ key, peerID: place.peerID, members, notes, roles, iceServers });
      followRoom(room);
    });

    socket.on('resume', (key, answer) => {
      const seat = seatOf(key);
      const removal = seats.get(key)?.place.removal;
      if (seat) socket.join(key);
      if (removal) socket.emit('out', removal);
      // First, so that he knows whom to connect with again.
      seat?.place.tell('members', seat.room.members);
      seat?.place.tell('notes', seat.room.notesFor(seat.place));
      seat?.room.repeat(seat.place);
      answer(!!seat);
    });

    socket.on('signal', (key, peerID, signal) => {
      const seat = seatOf(key);
      seat?.room.find(peerID)?.tell('signal', seat.place.peerID, signal);
    });

    socket.on('publish', (key, tracks) => {
      const seat = seatOf(key);
      if (seat) seat.room.publish(seat.place, tracks);
    });

    socket.on('describe', (key, { name, metadata }, answer) => {
      const seat = seatOf(key);
      if (seat) {
        seat.place.name = name ?? seat.place.name;
        seat.place.metadata = metadata ?? seat.place.metadata;
        seat.room.report(seat.place);
      }
      answer(!!seat);
    });

    socket.on('say', (key, message, recipient, givenId, answer) => {
      const seat = seatOf(key);
      if (!seat) return answer(null);
      const messageId = givenId || randomUUID();
      if (seat.room.hasHeard(messageId)) return answer(messageId);
      if (recipient.type === 'peer' && !seat.room.find(recipient.peerID)) return answer(null);
      answer(messageId);
      seat.room.say(seat.place, { messageId, message, recipient });
    });

    socket.on('acceptRole', (key, answer) => {
      const seat = seatOf(key);
      answer(!!seat?.room.acceptRole(seat.place));
    });

    socket.on('disconnecting', (reason) => {
      const keys = [...socket.rooms].filter((key) => seats.has(key));
      if (reason === 'client namespace disconnect') keys.forEach(leave);
      else keys.forEach(waitFor);
    });
  });
};
