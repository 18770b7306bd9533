import type { PatientVisit } from '../../api/records/appointments';
import { type Nodes, nodesAfter } from '../../meeting/peerTrackNodes';
import type { Peer, RoomEvent, Track, TrackChange } from '../../platform/videoRooms/records';
import { finishedVisit, initialsOf, type Participants, participantsAfter } from './records';

const peer = (peerID: string, tracks: Partial<Peer> = {}) =>
  ({
    ...{ peerID, name: peerID, isLocal: peerID === 'anh', isAway: false, auxiliaryTracks: [] },
    ...tracks,
  }) as Peer;
const video = (trackId: string, isMuted = false, source: Track['source'] = 'regular'): Track => ({
  trackId,
  type: 'video',
  source,
  isMuted,
});

const comes = (who: Peer): RoomEvent => ({ event: 'peerUpdate', type: 'joined', peer: who });
const goes = (who: Peer): RoomEvent => ({ event: 'peerUpdate', type: 'left', peer: who });
const turns = (who: Peer, track: Track, type: TrackChange): RoomEvent => ({
  event: 'trackUpdate',
  type,
  peer: who,
  track,
});

const hoa = peer('hoa');
const isOut: RoomEvent = {
  event: 'peerUpdate',
  type: 'lineChanged',
  peer: peer('hoa', { isAway: true }),
};

describe('the tiles of a visit', () => {
  const tilesAfter = (...changes: RoomEvent[]) =>
    changes.reduce<Nodes>(nodesAfter, []).map(({ id, track, peer: { isAway } }) => {
      const isSeen = track?.isMuted === false;
      return `${id} ${isAway ? 'away' : isSeen ? 'seen' : 'hidden'}`;
    });
  const anh = peer('anh', { videoTrack: video('a') });

  test('the doctor comes first; others have a tile once they have a camera', () => {
    const voice: Track = { ...video('v'), type: 'audio' };
    expect(tilesAfter(comes(hoa), turns(hoa, voice, 'added'))).toEqual([]);
    expect(tilesAfter(turns(hoa, video('h'), 'added'), { event: 'join', localPeer: anh })).toEqual([
      'anhregular seen',
      'hoaregular seen',
    ]);
  });

  test('a camera that is off keeps its tile, a screen that ends does not', () => {
    const shared = video('s', false, 'screen');
    const start = [turns(hoa, video('h'), 'added'), turns(hoa, shared, 'added')];
    expect(
      tilesAfter(...start, turns(hoa, video('h', true), 'muted'), turns(hoa, shared, 'removed')),
    ).toEqual(['hoaregular hidden']);
    expect(tilesAfter(...start, isOut)).toEqual(['hoaregular away', 'hoascreen away']);
    expect(tilesAfter(...start, goes(hoa))).toEqual([]);
  });
});

describe('the pictures of a consultation', () => {
  const picturesAfter = (...changes: RoomEvent[]) =>
    [...changes.reduce<Participants>(participantsAfter, new Map())].map(
      ([sid, { isVideoEnabled, isPresenting, isAway }]) =>
        [sid, isVideoEnabled && 'seen', isPresenting && 'presenting', isAway && 'away']
          .filter(Boolean)
          .join(' '),
    );

  test('a camera takes its owner’s place once it is on, a screen stands beside it', () => {
    expect(picturesAfter(comes(hoa), turns(hoa, video('h', true), 'added'))).toEqual(['hoa']);
    const seen = [comes(hoa), turns(hoa, video('h'), 'unmuted')];
    expect(picturesAfter(...seen)).toEqual(['h seen']);
    const shared = video('s', false, 'screen');
    const both = [...seen, turns(hoa, shared, 'added')];
    expect(picturesAfter(...both)).toEqual(['h seen', 's seen presenting']);
    expect(
      picturesAfter(...both, turns(hoa, shared, 'removed'), turns(hoa, video('h'), 'removed')),
    ).toEqual(['h']);
    expect(picturesAfter(...both, isOut)).toEqual(['h seen away', 's seen presenting away']);
    expect(picturesAfter(...both, goes(hoa))).toEqual([]);
  });

  test('nothing is known of a camera that goes off before it was seen', () => {
    expect(picturesAfter(turns(hoa, video('h', true), 'muted'))).toEqual([]);
  });
});

test('a visit is finished only with all that the clinic needs', () => {
  const visit = {
    id: 1,
    cr_id: 2,
    doctor_id: 3,
    person_id: 4,
    clinic_id: 5,
    appt_id: 6,
    status: 1,
    visit_reason: 'Ho',
  } as PatientVisit;
  expect(finishedVisit(visit)).toEqual({ ...visit, status: 5 });
  for (const field of ['cr_id', 'doctor_id', 'person_id', 'clinic_id', 'appt_id'])
    expect(finishedVisit({ ...visit, [field]: 0 })).toBeUndefined();
});

test.each([
  ['Nguyễn Thị Hoa', 'NTH'],
  ['đặng  thu', 'ĐT'],
  ['', ''],
])('the initials of "%s"', (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});
