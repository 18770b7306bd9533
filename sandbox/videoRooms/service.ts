import { randomUUID } from 'node:crypto';
import type { Server } from 'socket.io';
import { isStreamViewer } from '../../src/platform/videoRooms/isStreamViewer.ts';
import type {
  ClientMessages,
  Entry,
  ServerMessages,
} from '../../src/platform/videoRooms/protocol.ts';
import { everybody, type Recipient } from '../../src/platform/videoRooms/records.ts';
import { HOUR } from '../clock.ts';
import { accountById } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { networkOf } from '../networkOf.ts';
import { onSessionEnd, onSignOut, onTakeBack } from '../sessions.ts';
import { afterAbsence } from '../sockets/afterAbsence.ts';
import { asText } from './asText.ts';
import { followRoom } from './cast.ts';
import { describedAs } from './describedAs.ts';
import { obeyHosts, type RoomSeat } from './hosts.ts';
import { type OpenRoom, openRoom, type Place } from './OpenRoom.ts';
import { admissionOf } from './passes.ts';
import { findRole, rolesIn } from './roles.ts';
import { findRoom, guestOf, mayEnter } from './rooms.ts';
import { withinRole } from './withinRole.ts';

type Seat = RoomSeat & {
  entry: Entry;
  /** The network address that he has come from */
  from: string;
};

/** A member may lose his connection for this long without losing his place. */
const AWAY_TIME = 20_000;

/** None are needed between browsers on one machine. */
const iceServers: RTCIceServer[] = [];

/** The room and role that a pass opens, or why it opens none. */
const admit = ({ pass, roomName = '' }: Entry) => {
  const admission = admissionOf(pass);
  const room = findRoom(admission?.roomId ?? roomName);
  const role = findRole(admission?.role ?? '', room);
  if (!admission || !room || !role) return 'refused';
  // He may have been taken out of the circle since he got his token.
  if (admission.accountId !== undefined && !mayEnter(room, admission.accountId, role.name))
    return 'refused';
  // One speaker of many could close a hall for good: hosts open it again.
  if (room.isEnded && !role.permissions.removeOthers) return 'ended';
  return { ...admission, role, roomId: room.id, known: room };
};

/**
 * Of those who come by one code: the patient, his family, and places that he has lost the line to. As
 * many devices of a doctor watch a stream: all others in the room hear of each.
 */
const MOST_PLACES = 4;

/**
 * A doctor may be called something else in a room, but can't pass for somebody else, nor can those who
 * come by a patient's code.
 */
const knownAs = (
  given: string,
  roomId: string,
  { accountId, role }: Pick<Place, 'accountId' | 'role'>,
) => {
  const name = asText(given);
  const patient = role.name === 'patient' ? guestOf(roomId) : undefined;
  const own = accountById(accountId)?.name ?? patient ?? name;
  if (!name || name === own) return own;
  // Whoever changes it again finds both.
  const other = name.startsWith(`${own} (`) ? name.slice(own.length) : name;
  // His own comes first, for screens cut off the end.
  return `${own} (${enclosed(other).trim()})`;
};

/**
 * Those in the room whom a text is for, and nothing else that came along: it stands beside the text on
 * the screens of all. A text for nobody in particular would stand in the way of all later ones.
 */
const recipientIn = (room: OpenRoom, given: Recipient): Recipient | undefined => {
  if (given.type === 'broadcast') return everybody;
  if (given.type === 'peer') {
    const { peerID, name } = room.find(given.peerID) ?? {};
    return peerID && name !== undefined ? { type: 'peer', peerID, name } : undefined;
  }
  const asked = given.type === 'roles' && Array.isArray(given.roles) ? given.roles : [];
  const roles = rolesIn().flatMap(({ name }) => (asked.includes(name) ? name : []));
  return roles.length > 0 ? { type: 'roles', roles } : undefined;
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

  /**
   * The newest may come in, for the patient may have opened the page again. He takes a place from where
   * most have come, himself included: so a stranger who has the patient's code, too, puts out his own.
   */
  const makeWay = (room: OpenRoom, newcomer: string, isHis: (seat: Seat) => boolean) => {
    const his = [...seats.values()].filter(
      (seat) => room.places.includes(seat.place) && isHis(seat),
    );
    if (his.length < MOST_PLACES) return;
    // Himself, and of as many he takes one of his own.
    const weightOf = ({ from }: Seat) =>
      his.filter((seat) => seat.from === from).length + (from === newcomer ? 1.5 : 0);
    const most = Math.max(...his.map(weightOf));
    // Whoever was there first stays.
    const [first, second = first] = his.filter((seat) => weightOf(seat) === most);
    if (second) room.remove(second.place, 'duplicate');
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
  // One that has only run out lets him finish his meeting, but nobody listens there for days.
  onSessionEnd(({ accountId }) => void setTimeout(putOut, 8 * HOUR, accountId).unref());

  const waitFor = afterAbsence(line.adapter.rooms, AWAY_TIME, leave);

  line.on('connection', (socket) => {
    socket.on('ping', (answer) => answer());
    obeyHosts(socket, seatOf);
    socket.on('enter', (entry, answer) => {
      const admission = admit(entry);
      if (typeof admission === 'string') return answer({ refusal: admission });
      const { roomId, role, accountId, known } = admission;
      const from = networkOf(socket.handshake.address);
      known.isEnded = false;
      const room = openRoom(roomId);
      if (accountId === undefined) makeWay(room, from, (seat) => seat.entry.pass === entry.pass);
      else if (isStreamViewer(role))
        makeWay(
          room,
          from,
          ({ place }) => place.accountId === accountId && isStreamViewer(place.role),
        );
      else room.removeAccount(accountId);
      const key = randomUUID();
      const { name, metadata } = entry;
      const place = room.enter({
        name: knownAs(name, roomId, admission),
        metadata: describedAs(metadata, accountId),
        accountId,
        role,
        tell: (message, ...values) => line.to(key).emit(message, ...values),
        cutLine() {
          for (const id of line.adapter.rooms.get(key) ?? []) line.sockets.get(id)?.conn.close();
        },
      });
      seats.set(key, { place, room, entry, from });
      socket.join(key);
      const { members } = room;
      const notes = room.notesFor(place);
      const roles = rolesIn(known);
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
      const other = seat?.room.find(peerID);
      if (!seat || !other) return;
      const { role, peerID: senderID } = seat.place;
      other.tell('signal', senderID, withinRole(role, signal));
    });

    socket.on('publish', (key, tracks) => {
      const seat = seatOf(key);
      if (seat) seat.room.publish(seat.place, tracks);
    });

    socket.on('describe', (key, { name, metadata }, answer) => {
      const seat = seatOf(key);
      if (seat && name !== undefined) seat.place.name = knownAs(name, seat.room.id, seat.place);
      if (seat && metadata !== undefined)
        seat.place.metadata = describedAs(metadata, seat.place.accountId);
      seat?.room.report(seat.place);
      answer(!!seat);
    });

    socket.on('say', (key, message, given, givenId, answer) => {
      const seat = seatOf(key);
      if (!seat) return answer(null);
      const messageId = asText(givenId) || randomUUID();
      if (seat.room.hasHeard(messageId)) return answer(messageId);
      const recipient = recipientIn(seat.room, given);
      if (!recipient) return answer(null);
      answer(messageId);
      seat.room.say(seat.place, { messageId, message: asText(message), recipient });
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
