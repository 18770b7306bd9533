/*
 * Checks how peers become tiles and pictures, when a visit's record may be finished, and how
 * initials are formed. The peers are built by small helpers and the resulting nodes are put into
 * short words, so that a row of the table reads as a description.
 */
import type { PatientVisit } from '../../api/records/appointments';
import { meetingNodes, othersNodes } from '../../meeting/peerTrackNodes';
import type { Peer, Track } from '../../platform/videoRooms/records';
import { finishedVisit, initialsOf } from './records';

const video = (trackId: string, isMuted = false, source: Track['source'] = 'regular'): Track => ({
  trackId,
  type: 'video',
  source,
  isMuted,
});

/**
 * The id decides who is local: 'anh' is the doctor, anybody else is remote. Fields in `more` come
 * last and replace the defaults.
 */
const peer = (peerID: string, more: Partial<Peer> = {}) =>
  ({
    peerID,
    name: peerID,
    isLocal: peerID === 'anh',
    isAway: false,
    auxiliaryTracks: [],
    ...more,
  }) as Peer;

const presenting = { videoTrack: video('h'), auxiliaryTracks: [video('s', false, 'screen')] };

// The columns hold the patient's fields, the tiles expected after the doctor's, and the pictures
// expected from othersNodes. Without a camera the patient has no tile but still one picture, named
// by the peer's id for want of a track.
test.each([
  ['without a camera', {}, [], ['hoa']],
  ['with a camera that is off', { videoTrack: video('h', true) }, ['hoaregular'], ['h']],
  ['who is seen', { videoTrack: video('h') }, ['hoaregular seen'], ['h seen']],
  [
    'who shares a screen',
    presenting,
    ['hoaregular seen', 'hoascreen seen'],
    ['h seen', 's seen presenting'],
  ],
  [
    'whose connection is away',
    { ...presenting, isAway: true },
    ['hoaregular seen away', 'hoascreen seen away'],
    ['h seen away', 's seen presenting away'],
  ],
])('a patient %s beside the doctor', (_, more, tiles, pictures) => {
  // The doctor is put last on purpose of the check below, which expects 'anhregular' first.
  const peers = [peer('hoa', more), peer('anh')];
  const words = (...all: (string | false)[]) => all.filter(Boolean).join(' ');
  expect(
    meetingNodes(peers).map(({ id, track, peer: { isAway } }) =>
      words(id, track?.isMuted === false && 'seen', isAway && 'away'),
    ),
  ).toEqual(['anhregular', ...tiles]);
  // The doctor must be missing here, as only the others are wanted.
  expect(
    othersNodes(peers).map(({ track, peer: { peerID, isAway } }) =>
      words(
        track?.trackId ?? peerID,
        track?.isMuted === false && 'seen',
        track?.source === 'screen' && 'presenting',
        isAway && 'away',
      ),
    ),
  ).toEqual(pictures);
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
  // Zero counts as missing: with clinic_id 0, for example, there is no record to send at all.
  for (const field of ['cr_id', 'doctor_id', 'person_id', 'clinic_id', 'appt_id'])
    expect(finishedVisit({ ...visit, [field]: 0 })).toBeUndefined();
});

// Two spaces in a row yield an empty word, which adds no letter: 'đặng  thu' splits into three
// parts and gives two initials.
test.each([
  ['Nguyễn Thị Hoa', 'NTH'],
  ['đặng  thu', 'ĐT'],
  ['', ''],
])('the initials of "%s"', (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});
