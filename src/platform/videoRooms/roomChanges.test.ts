/*
 * Runs `roomChanges` on two states of a room, before and after, and compares the events it returns
 * with an expected list. Each state holds at most one member, built by `hoa`, and `short` turns
 * every event into a brief text so that a row stays readable.
 */
import type { Peer, RoomEvent, Track } from './records';
import { roomChanges } from './roomChanges';
import { placesOf } from './tracksOf';

const microphone: Track = { trackId: 'mic', type: 'audio', source: 'regular', isMuted: false };
const camera: Track = { trackId: 'cam', type: 'video', source: 'regular', isMuted: false };
const screen: Track = { trackId: 'screen', type: 'video', source: 'screen', isMuted: false };

/**
 * Each call makes a new object with the same `peerID`, so two calls stand for one person at two
 * moments. `more` is spread last and wins over the defaults.
 */
const hoa = (tracks: Track[], more: Partial<Peer> = {}, role = 'panelist'): Peer => ({
  peerID: 'hoa',
  isLocal: false,
  isAway: false,
  name: 'Hoa',
  role: { name: role, priority: 1, publishSettings: { allowed: [] } } as unknown as Peer['role'],
  ...placesOf(tracks),
  ...more,
});

const short = (change: RoomEvent) => {
  if (change.event === 'trackUpdate') return `${change.track.trackId} ${change.type}`;
  // A `peerUpdate` for a new role becomes `roleChanged`, without the member.
  return change.event === 'peerUpdate' ? change.type : change.event;
};

test.each<[string, Peer[], Peer[], string[]]>([
  ['comes', [], [hoa([microphone, camera])], ['joined', 'mic added', 'cam added']],
  ['goes, with all that he sent', [hoa([camera])], [], ['left']],
  ['stays as he is', [hoa([camera])], [hoa([camera])], []],
  [
    'switches his camera off',
    [hoa([microphone, camera])],
    [hoa([microphone, { ...camera, isMuted: true }])],
    ['cam muted'],
  ],
  [
    'gets a new role: its tracks come after it, the former ones go before',
    [hoa([microphone, screen])],
    [hoa([microphone, camera], {}, 'presenter')],
    ['screen removed', 'roleChanged', 'cam added'],
  ],
  [
    'describes himself anew',
    [hoa([])],
    [hoa([], { name: 'Nguyễn Thị Hoa', metadata: '{}' })],
    ['nameChanged', 'metadataChanged'],
  ],
  ['falls silent', [hoa([camera])], [hoa([camera], { isAway: true })], ['lineChanged']],
])('somebody %s', (_, before, after, changes) => {
  // `toEqual` on arrays also checks the order: `screen removed` has to precede `roleChanged`.
  expect(roomChanges(before, after).map(short)).toEqual(changes);
});
