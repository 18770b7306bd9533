import { isStreamViewer } from '../../src/platform/videoRooms/isStreamViewer.ts';
import { appointments, isVisitOf, openVisitRoom } from '../appointments/appointments.ts';
import { addControl } from '../controls.ts';
import { asPage, envelope, open, Reply, type Requests, refusal } from '../router.ts';
import { browserCode } from './browserCode.ts';
import { streamRoom } from './cast.ts';
import { endRoom } from './hosts.ts';
import { findOpenRoom } from './OpenRoom.ts';
import { issuePass } from './passes.ts';
import { findRole } from './roles.ts';
import { findRoom, mayEnter } from './rooms.ts';
import { roomList, standInPage } from './standInPage.ts';

const roomOf = (id = '') => {
  const room = findRoom(id);
  if (!room) throw refusal(404, { message: `No room ${id}` });
  return room;
};

/** Somebody who is in a video room now */
const placeOf = (roomId: string, name: string) => {
  const room = findOpenRoom(roomId);
  const place = room?.places.find((candidate) => candidate.name === name);
  if (!room || !place) throw refusal(404, { message: `Nobody called ${name} in ${roomId}` });
  return { room, place };
};

export const videoRoomRequests: Requests = {
  'POST api/doctor/room-calls': ({ account, body }) => {
    const visit = appointments.byId(body.appt_id);
    if (!visit || !isVisitOf(visit, account.doctorId) || body.doctor_id !== account.doctorId)
      throw refusal(403, { message: 'Not an appointment of yours' });
    return envelope(openVisitRoom(visit));
  },
  'GET api/go/livestream/room/:id/room_code': ({ account, params, session }) => {
    const room = roomOf(params.id);
    if (!mayEnter(room, account.id, 'doctor'))
      throw refusal(403, { message: 'The room is another doctor’s' });
    const code = issuePass({ roomId: room.id, role: 'doctor', accountId: account.id }, session);
    return {
      data: [
        { role: 'doctor', code },
        { role: 'patient', code: room.patientCode },
      ],
    };
  },
  'POST api/go/livestream/token/generate': ({ account, body, session }) => {
    const room = roomOf(body.room_id);
    if (!mayEnter(room, account.id, body.role))
      throw refusal(403, { message: 'Not admitted in this role' });
    const admission = { roomId: room.id, role: body.role, accountId: account.id };
    return { token: issuePass(admission, session) };
  },
  'POST api/doctor/twl-video/token': ({ account, session }) =>
    envelope({ token: issuePass({ role: 'doctor', accountId: account.id }, session) }),

  'GET sandbox/rooms': open(() => asPage(roomList())),
  'GET sandbox/rooms/:id': open(({ params, query }) => {
    const { id } = roomOf(params.id);
    const role = query.get('role') ?? 'patient';
    if (!findRole(role)) throw refusal(404, { message: `No role ${role}` });
    return asPage(standInPage(issuePass({ roomId: id, role })));
  }),
  'GET sandbox/rooms/code/*path': open(({ params }) => {
    const code = browserCode(params.path ?? '');
    if (!code) throw refusal(404, { message: 'No such module' });
    return new Reply(200, Buffer.from(code), { 'Content-Type': 'text/javascript; charset=utf-8' });
  }),
};

addControl({
  name: 'end-room',
  title: 'A video room ends for everybody, for good',
  fields: { room: 'visit-6001' },
  run({ room }) {
    endRoom(roomOf(room).id);
  },
});

addControl({
  name: 'lose-place',
  title: 'Somebody in a video room loses his connection; for good, when he also loses his place',
  fields: { room: 'visit-6001', name: 'Nguyễn Thị Hoa', forGood: '' },
  run({ room: roomId, name, forGood }) {
    const { room, place } = placeOf(roomId, name);
    if (forGood) room.remove(place);
    place.cutLine();
  },
});

addControl({
  name: 'host-asks',
  title:
    'A host asks somebody in a video room to switch on his microphone or camera, or to take another role; or removes him',
  fields: { room: 'conference-8601', name: 'Nguyễn Minh Anh', what: 'audio, video, panelist, out' },
  run({ room: roomId, name, what }) {
    const { room, place } = placeOf(roomId, name);
    const host = room.places.find(({ role }) => role.permissions.changeRole)?.peerID ?? '';
    const track = place.tracks.find(({ type }) => type === what);
    const role = findRole(what);
    if (what === 'out') room.remove(place, 'removed');
    else if (track) room.askForTrack(place, host, track.trackId, false);
    else if (role) room.askForRole(place, host, role);
    else throw refusal(400, { message: `${name} can’t do that` });
  },
});

addControl({
  name: 'room-note',
  title: 'A host pins a text for everybody in a video room, or puts a track in the spotlight',
  fields: { room: 'visit-6001', name: 'pinnedMessage', value: 'Phiên sau bắt đầu lúc 9:00' },
  run({ room, name, value }) {
    findOpenRoom(room)?.note({ [name]: value || null });
  },
});

addControl({
  name: 'stream-room',
  title: 'The platform streams a video room to its viewers, or stops when it isn’t on',
  fields: { room: 'conference-8601', on: 'true' },
  run({ room, on }) {
    streamRoom(roomOf(room).id, !!on);
  },
});

addControl({
  name: 'react',
  title: 'Somebody in a video room sends an emoji along with its stream',
  fields: { room: 'conference-8601', name: 'Kiều Khánh Vân', emoji: 'clap' },
  run({ room: roomId, name, emoji: emojiId }) {
    const { room, place } = placeOf(roomId, name);
    const payload = JSON.stringify({ type: 'EMOJI_REACTION', senderId: place.peerID, emojiId });
    for (const { role, tell } of room.places) if (isStreamViewer(role)) tell('cue', payload);
  },
});
