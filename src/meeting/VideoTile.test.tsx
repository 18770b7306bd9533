/*
 * Checks when VideoTile says that a picture stands still, for cameras and shared screens, muted or
 * not, in a conference or elsewhere.
 */
import { render, screen } from '@testing-library/react-native';
import { changeLanguage } from '../i18n/i18n';
import { MediaShelf } from '../platform/videoRooms/MediaShelf';
import type { Track } from '../platform/videoRooms/records';
import type { TrackViewProps } from '../platform/videoRooms/trackViewProps';
import { VideoTile } from './VideoTile';

// Reports a standstill as soon as it is drawn. A missing sign therefore means that the tile drew
// no TrackView, as with a muted camera, or gave it no onStandstill, as with a shared screen.
jest.mock('../platform/videoRooms/TrackView', () => {
  // Required in here because Jest runs the factory before the file's own imports are ready.
  const { useEffect } = require('react');
  const TrackView = ({ onStandstill }: TrackViewProps) => {
    useEffect(() => onStandstill?.(true), [onStandstill]);
    return null;
  };
  return { TrackView };
});

// The signs are compared word for word, so the language has to be fixed.
beforeEach(() => changeLanguage('en'));

const WORDS = 'The picture is frozen';

test.each<[string, Track['source'], boolean, boolean, string[]]>([
  ['a camera that has frozen says so', 'regular', false, false, [WORDS]],
  ['in a conference, too', 'regular', false, true, ['Degraded']],
  ['a shared page may stand still', 'screen', false, false, []],
  ['a camera that is off shows nothing to freeze', 'regular', true, false, []],
])('%s', async (_, source, isMuted, isInConference, signs) => {
  const track = { trackId: 'a', source, isMuted };
  await render(
    <VideoTile label="Vân" media={new MediaShelf()} track={track} isInConference={isInConference}>
      {null}
    </VideoTile>,
  );
  // Finds an empty list where no sign is shown, while getAllByRole would throw.
  expect(screen.queryAllByRole('status').map(({ props }) => props.children)).toEqual(signs);
});
