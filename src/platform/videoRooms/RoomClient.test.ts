/*
 * Drives a whole `RoomClient` while the server line, sound output and WebRTC are mocked. `enter`
 * puts a seat into `mockLine` and joins, and the mocked line answers with that seat at once. The
 * tests then read the client's state or call the captured listeners as the server would. Each test
 * leaves at the end, which gives back the device turns that clients share.
 */
import type { Member, ServerMessages } from './protocol';
import { RoomClient } from './RoomClient';
import type { Role, RoomEvent } from './records';

const mockLine: { heard?: ServerMessages; seat?: object } = {};
jest.mock('./RoomLine', () => ({
  RoomLine: class {
    constructor(_: string, listeners: ServerMessages) {
      mockLine.heard = listeners;
    }
    /**
     * Answers within the call, so the seat must be set before `join`, and the members are known
     * when `join` returns.
     */
    enter = (_: object, onAnswer: (seat?: object) => void) => onAnswer(mockLine.seat);
    tell() {}
    close() {}
  },
}));
jest.mock('../media/openSound', () => ({ openSound: () => ({ tune() {}, close() {} }) }));
jest.mock('../media/webrtc', () => ({
  MediaStream: class {
    /**
     * `OwnTracks` uses this as the track's id, so it must differ between streams.
     */
    id = String(Math.random());
    getTracks = () => [];
  },
}));
jest.mock('../media/audioRoute', () => ({ audioRoute: {} }));
jest.mock('react-native-webrtc', () => ({}));

/**
 * Builds a new role on each call, so a test can change what `lan` may publish without affecting
 * `own`.
 */
const member = (peerID: string, isHost: boolean): Member => {
  const permissions = { mute: isHost, unmute: isHost, removeOthers: isHost, changeRole: isHost };
  const publishSettings = { allowed: ['audio' as const] };
  const role: Role = { name: 'presenter', priority: 1, permissions, publishSettings };
  return { peerID, name: peerID, role, tracks: [] };
};

/** The room as the doctor has it when he has just come in */
const enter = (members: Member[], isAudioEnabled = false) => {
  mockLine.seat = { key: 'key', peerID: 'own', members, notes: {}, roles: [], iceServers: [] };
  const client = new RoomClient('');
  client.join({ pass: '', name: '', isVideoEnabled: false, isAudioEnabled });
  return client;
};

test.each([
  ['who is there', 'host'],
  ['who has left since', 'nobody'],
])('a host %s mutes the doctor, and his questions reach him', (_, peerID) => {
  const client = enter([member('own', false), member('host', true)], true);
  const asked: RoomEvent[] = [];
  client.subscribe((change) => asked.push(change));
  // The role allows audio only, so the first track is the microphone.
  const voice = client.devices.tracks[0]?.trackId ?? '';
  const { trackRequest, roleRequest } = mockLine.heard as ServerMessages;
  // Nothing is awaited before this, so a microphone that fails to open can't have changed the
  // choice yet.
  expect(client.choice.isAudioEnabled).toBe(true);
  trackRequest('1', peerID, voice, true);
  expect(client.choice.isAudioEnabled).toBe(false);
  // A new id is needed each time, since repeated ones are dropped. A request to unmute is only
  // passed on and doesn't switch the microphone on.
  trackRequest('2', peerID, voice, false);
  roleRequest('3', peerID, member('', false).role);
  expect(asked.map(({ event }) => event).filter((event) => event.endsWith('Request'))).toEqual([
    'trackStateChangeRequest',
    'trackStateChangeRequest',
    'roleChangeRequest',
  ]);
  client.leave();
});

test('whoever comes in writes his name across no others', () => {
  // The line break must become a space, and U+202E, which reverses the direction of the text after
  // it, must vanish.
  const client = enter([member('own', false), { ...member('lan', false), name: 'Lan\n\u202ebs' }]);
  expect(client.peers[1]?.name).toBe('Lan bs');
  client.leave();
});

test('a member who names a thousand screens shows one', () => {
  const lan = member('lan', false);
  lan.role.publishSettings.allowed = ['video', 'screen'];
  const screen = { type: 'video', source: 'screen', isMuted: false } as const;
  // The ids run from "0" to "999", and the first one is kept.
  lan.tracks = Array.from({ length: 1000 }, (_, index) => ({ ...screen, trackId: `${index}` }));
  const client = enter([member('own', false), lan]);
  expect(client.peers[1]?.auxiliaryTracks).toEqual([{ ...screen, trackId: '0' }]);
  client.leave();
});

test('a member whose picture is called like a part of every object shows none', () => {
  const lan = member('lan', false);
  lan.role.publishSettings.allowed = ['video'];
  // Even an empty object inherits `constructor`, so looking up wishes by this id would find a
  // value that nobody had entered.
  lan.tracks = [{ type: 'video', source: 'regular', isMuted: false, trackId: 'constructor' }];
  const client = enter([member('own', false), lan]);
  expect(client.peers[1]).toMatchObject({ name: 'lan', videoTrack: undefined });
  client.leave();
});
