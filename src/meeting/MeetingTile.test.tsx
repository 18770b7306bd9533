import { render, screen } from '@testing-library/react-native';
import { Images } from '../Image/Images';
import type { Peer, Track } from '../platform/videoRooms/records';
import { MeetingTile } from './MeetingTile';

jest.mock('../platform/videoRooms/TrackView', () => ({ TrackView: () => null }));

const sound = (source: Track['source'], isMuted: boolean): Track => ({
  trackId: source,
  type: 'audio',
  source,
  isMuted,
});

test.each([
  ['is silent', [], true],
  ['is heard by the sound of a screen that he shares', [sound('screen', false)], false],
])('whoever has his microphone off and %s', async (_, auxiliaryTracks, isMarked) => {
  const peer = { name: 'Hà', audioTrack: sound('regular', true), auxiliaryTracks } as Partial<Peer>;
  await render(<MeetingTile node={{ id: 'ha', peer: peer as Peer }} />);
  const drawn = JSON.stringify(screen.toJSON());
  expect(drawn.includes(JSON.stringify(Images.MUTE))).toBe(isMarked);
});
