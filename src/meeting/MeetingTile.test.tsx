/*
 * Renders a tile whose microphone is muted and looks for the mute picture in what was drawn. A
 * colleague's shared sound hides the mark; the doctor's own doesn't.
 */
import { render, screen } from '@testing-library/react-native';
import { Images } from '../Image/Images';
import type { Peer, Track } from '../platform/videoRooms/records';
import { MeetingTile } from './MeetingTile';

// The mark is drawn outside the video, which can therefore be left empty.
jest.mock('../platform/videoRooms/TrackView', () => ({ TrackView: () => null }));

const sound = (source: Track['source'], isMuted: boolean): Track => ({
  trackId: source,
  type: 'audio',
  source,
  isMuted,
});

test.each([
  ['a colleague is silent', false, [], true],
  ['a colleague is heard by a screen that he shares', false, [sound('screen', false)], false],
  ['the doctor himself is heard by one', true, [sound('screen', false)], true],
])('with the microphone off, %s', async (_, isLocal, auxiliaryTracks, isMarked) => {
  // Muted in each case: only `isLocal` and the auxiliary tracks decide.
  const audioTrack = sound('regular', true);
  const peer: Partial<Peer> = { name: 'Hà', isLocal, audioTrack, auxiliaryTracks };
  await render(<MeetingTile node={{ id: 'ha', peer: peer as Peer }} />);
  // The picture is found by its source, written as JSON on both sides.
  const drawn = JSON.stringify(screen.toJSON());
  expect(drawn.includes(JSON.stringify(Images.MUTE))).toBe(isMarked);
});
