import { render, screen } from '@testing-library/react-native';
import { MediaShelf } from '../platform/videoRooms/MediaShelf';
import type { Track } from '../platform/videoRooms/records';
import type { TrackViewProps } from '../platform/videoRooms/trackViewProps';
import { VideoTile } from './VideoTile';

jest.mock('../platform/videoRooms/TrackView', () => {
  const { useEffect } = require('react');
  const TrackView = ({ onStandstill }: TrackViewProps) => {
    useEffect(() => onStandstill?.(true), [onStandstill]);
    return null;
  };
  return { TrackView };
});

test.each<[string, Track['source'], boolean, number]>([
  ['a camera that has frozen says so', 'regular', false, 1],
  ['a shared page may stand still', 'screen', false, 0],
  ['a camera that is off shows nothing to freeze', 'regular', true, 0],
])('%s', async (_, source, isMuted, signs) => {
  const track = { trackId: 'a', source, isMuted };
  await render(
    <VideoTile label="Vân" media={new MediaShelf()} track={track}>
      {null}
    </VideoTile>,
  );
  expect(screen.queryAllByText('Degraded')).toHaveLength(signs);
});
