/*
 * Checks how peers become tiles, pages and initials, and which page stays in sight when the room
 * changes. Small builders make tracks and peers with fixed ids, and pagesOf runs them through
 * stageTiles and gridPages as the stage does. The pages then go into useSight, whose index is
 * compared after a change.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSight } from '../../../meeting/useSight';
import type { Peer, Track } from '../../../platform/videoRooms/records';
import { gridPages, participantsOf, stageTiles, tileInPicture, twoLettersOf } from './people';

const track = (trackId: string, source: Track['source'] = 'regular', isMuted = false): Track => ({
  trackId,
  type: 'video',
  source,
  isMuted,
});

/**
 * The name also serves as peerID and, with "-camera" behind it, as the id of the video track. A
 * person made twice under one name is therefore the same one to the code under test.
 */
const person = (name: string, role = 'panelist', more: Partial<Peer> = {}): Peer => ({
  peerID: name,
  name,
  isLocal: false,
  isAway: false,
  role: { name: role, priority: 2 } as Peer['role'],
  videoTrack: track(`${name}-camera`),
  auxiliaryTracks: [],
  ...more,
});

const lan = person('Lan');
/**
 * The same Lan as above, now sharing a screen with sound: two tracks, of which only the slides can
 * be seen.
 */
const withSlides = person('Lan', 'panelist', {
  auxiliaryTracks: [track('slides', 'screen'), { ...track('music', 'screen'), type: 'audio' }],
});
/**
 * Has a track, but a muted one, so he comes after those who are seen.
 */
const dung = person('Dung', 'panelist', { videoTrack: track('off', 'regular', true) });
/**
 * Has no video track at all and still gets a tile before the others, because he is the local one.
 */
const self = person('Anh', 'presenter', { isLocal: true, videoTrack: undefined });
const guest = person('Bảo', 'guest');
const others = ['Hoa', 'Minh', 'Vy'].map((name) => person(name));

/**
 * Four to a page is what an upright phone shows.
 */
const pagesOf = (peers: Peer[], spotlight?: string, size = 4) =>
  gridPages(stageTiles(peers), size, spotlight);

test('the stage shows who is looked at, then shared screens, then the doctor and who is seen', () => {
  // Turns pages into lists of names. A shared screen becomes 'slides', since its peer has the same
  // name as the tile of his camera.
  const names = (peers: Peer[], spotlight?: string) =>
    pagesOf(peers, spotlight).map(({ nodes }) =>
      nodes.map(({ peer, track: shown }) => (shown?.source === 'screen' ? 'slides' : peer.name)),
    );
  // Deliberately out of order; the guest must not appear on the stage.
  const everybody = [guest, dung, withSlides, self, ...others];
  // The slides fill a page alone, and the next four don't count them.
  expect(names(everybody)).toEqual([['slides'], ['Anh', 'Lan', 'Hoa', 'Minh'], ['Vy', 'Dung']]);
  // Hoa gets the first page and is missing from her old place, so Vy moves up and Dung is left
  // alone on the last page.
  expect(names(everybody, 'Hoa-camera')).toEqual([
    ['Hoa'],
    ['slides'],
    ['Anh', 'Lan', 'Minh', 'Vy'],
    ['Dung'],
  ]);
  // The internal recorder isn't a participant, and the doctor comes before the guest although he
  // was given last.
  const recorder = person('Recorder', '__internal_recorder');
  expect(participantsOf([recorder, guest, self])).toEqual([self, guest]);
});

test('a small picture shows the first of the others, and the doctor only when he is alone', () => {
  // Takes the peer of the chosen tile; a lone guest gives no tile and so undefined.
  const shown = (...peers: Peer[]) => tileInPicture(pagesOf(peers))?.peer;
  expect([shown(self, lan, dung), shown(self), shown(guest)]).toEqual([lan, self, undefined]);
});

const few = [self, lan, dung];
/**
 * Six tiles, so two pages: the doctor, Lan, Hoa and Minh, then Vy and Dung.
 */
const many = [self, lan, dung, ...others];

// Each row holds the case, the pages before, the index turned to, the pages after and the index
// expected then. In the last row, the second page with Vy and Dung becomes the third once a page
// holds two tiles instead of four.
test.each([
  ['stays while somebody comes', pagesOf(few), 0, pagesOf(many), 0],
  ['goes back when the page is gone', pagesOf(many), 1, pagesOf(few), 0],
  ['stays while a camera goes off', pagesOf([lan, ...many]), 1, pagesOf([dung, ...many]), 1],
  ['turns to a screen that is shared', pagesOf(many), 1, pagesOf([withSlides, ...many]), 0],
  [
    'stays behind a screen that is known',
    pagesOf([withSlides, ...few]),
    1,
    pagesOf([withSlides, ...many]),
    1,
  ],
  ['stays when the screen before it is gone', pagesOf([withSlides, ...many]), 2, pagesOf(many), 1],
  [
    'turns to whom all should look at, also a known screen',
    pagesOf([withSlides, ...few]),
    1,
    pagesOf([withSlides, ...few], 'slides'),
    0,
  ],
  [
    'turns to a screen whose sound all should hear',
    pagesOf([withSlides, ...few]),
    1,
    pagesOf([withSlides, ...few], 'music'),
    0,
  ],
  [
    'stays when a screen is only a screen again',
    pagesOf([withSlides, ...few], 'slides'),
    1,
    pagesOf([withSlides, ...few]),
    1,
  ],
  ['follows whom it shows when the phone is turned', pagesOf(many), 1, pagesOf(many, '', 2), 2],
])('the page in sight %s', (_, former, index, pages, expected) => {
  // The hook starts with the former pages and keeps its state over rerender; a second renderHook
  // would begin at its first index again.
  const { result, rerender } = renderHook(useSight, { initialProps: former });
  // Wrapped in act, so that the turn is done before the new pages arrive.
  act(() => result.current.turnTo(index));
  rerender(pages);
  expect(result.current.index).toBe(expected);
});

// Two words give their first letters, one word its first two, and spaces around or between them
// don't count.
test.each([
  ['Nguyễn Thị Hoa', 'NT'],
  [' đặng  thu', 'ĐT'],
  ['Lan', 'LA'],
  ['Y', 'Y'],
  ['', ''],
])('for "%s" stand two letters, if there are two', (name, initials) => {
  expect(twoLettersOf(name)).toBe(initials);
});
