import type { Socket } from 'socket.io';
import type { ClientMessages, ServerMessages } from '../../src/platform/videoRooms/protocol.ts';
import type { Role } from '../../src/platform/videoRooms/records.ts';
import { now } from '../clock.ts';
import { followRoom, isStreamed, streamRoom } from './cast.ts';
import { findOpenRoom, type OpenRoom, type Place } from './OpenRoom.ts';
import { findRole } from './roles.ts';
import { allRooms, findRoom, mayEnter } from './rooms.ts';

export type RoomSeat = {
  place: Place;
  room: OpenRoom;
};

/** Everybody has to leave, its stream is over, and nobody comes in before a host. */
export const endRoom = (id: string) => {
  const known = findRoom(id);
  if (known) known.isEnded = true;
  streamRoom(id, false);
  const open = findOpenRoom(id);
  open?.end();
  if (open) followRoom(open);
};

/** Whoever has been taken out of a circle, meeting or house has to leave its video rooms, too. */
export const removeStrangers = () => {
  for (const known of allRooms()) {
    const { rolesOf } = known;
    const room = findOpenRoom(known.id);
    const isStranger = (account: number) =>
      rolesOf ? rolesOf(account).length === 0 : !mayEnter(known, account, 'doctor');
    const strangers = room?.places.filter(
      ({ accountId, isActor }) => accountId && !isActor && isStranger(accountId),
    );
    for (const place of strangers ?? []) room?.remove(place, 'removed');
    if (room && strangers?.length) followRoom(room);
  }
};

/** What only some roles may do to others */
export const obeyHosts = (
  socket: Socket<ClientMessages, ServerMessages>,
  seatOf: (key: string) => RoomSeat | undefined,
) => {
  /** Whoever acts by the key, if his role allows it */
  const hostBy = (key: string, right: keyof Role['permissions']) => {
    const seat = seatOf(key);
    return seat?.place.role.permissions[right] ? seat : undefined;
  };

  socket.on('changeRole', (key, peerID, roleName, isForced, answer) => {
    const host = hostBy(key, 'changeRole');
    const other = host?.room.find(peerID);
    const role = findRole(roleName);
    answer(!!other && !!role);
    if (!host || !other || !role) return;
    if (isForced) host.room.changeRole(other, role);
    else host.room.askForRole(other, host.place.peerID, role);
  });

  socket.on('changeRoles', (key, roles, roleName, answer) => {
    const host = hostBy(key, 'changeRole');
    const role = findRole(roleName);
    answer(!!host && !!role);
    if (!host || !role) return;
    for (const place of host.room.places)
      if (role !== place.role && roles.includes(place.role.name)) host.room.changeRole(place, role);
  });

  const switchTrack = (host: RoomSeat, place: Place, trackId: string, mute: boolean) =>
    host.room.askForTrack(place, host.place.peerID, trackId, mute);

  socket.on('muteTrack', (key, peerID, trackId, mute, answer) => {
    const host = hostBy(key, mute ? 'mute' : 'unmute');
    const other = host?.room.find(peerID);
    const isThere = !!other?.tracks.some((track) => track.trackId === trackId);
    answer(isThere);
    if (host && other && isThere) switchTrack(host, other, trackId, mute);
  });

  socket.on('muteRole', (key, role, type, mute, answer) => {
    const host = hostBy(key, mute ? 'mute' : 'unmute');
    answer(!!host);
    for (const place of host?.room.places ?? [])
      for (const track of place.role.name === role ? place.tracks : [])
        if (host && track.type === type && track.source === 'regular' && track.isMuted !== mute)
          switchTrack(host, place, track.trackId, mute);
  });

  socket.on('note', (key, name, value, answer) => {
    const host = hostBy(key, 'mute');
    answer(!!host);
    host?.room.note({ [name]: value || null });
  });

  socket.on('removePeer', (key, peerID, answer) => {
    const host = hostBy(key, 'removeOthers');
    const other = host?.room.find(peerID);
    answer(!!other);
    if (other) host?.room.remove(other, 'removed');
  });

  socket.on('endRoom', (key, answer) => {
    const host = hostBy(key, 'removeOthers');
    answer(!!host);
    if (host) endRoom(host.room.id);
  });

  socket.on('startStream', (key, _options, answer) => {
    const host = hostBy(key, 'removeOthers');
    answer(!!host);
    if (host && !isStreamed(host.room.id)) streamRoom(host.room.id, true, true);
  });

  socket.on('endStream', (key, answer) => {
    const host = hostBy(key, 'removeOthers');
    const may = !!host && isStreamed(host.room.id);
    answer(may);
    if (may) streamRoom(host.room.id, false);
  });

  socket.on('startRecording', (key, { isRecorded, rtmpUrls = [] }, answer) => {
    const host = hostBy(key, 'removeOthers');
    const hasAim = isRecorded || rtmpUrls.length > 0;
    const may = !!host && hasAim && rtmpUrls.every((url) => /^rtmps?:\/\/./.test(url));
    answer(may);
    if (may && !host.room.notes.recordedSince)
      host.room.note({ recordedSince: now().toISOString() });
  });

  socket.on('endRecording', (key, answer) => {
    const host = hostBy(key, 'removeOthers');
    const may = !!host?.room.notes.recordedSince;
    answer(may);
    if (may) host.room.note({ recordedSince: null });
  });
};
