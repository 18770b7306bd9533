/*
 * Checks which words stand in for the stream when the circle is gone, and when it has no room yet.
 */
import { screen } from '@testing-library/react-native';
import { changeLanguage } from '../../../i18n/i18n';
import { envelope, openScreen } from '../../../testing/openScreen';
import LiveStreamViewer from './LiveStreamViewer';

// Neither circle has a live_room_id, so Viewer is never rendered and an empty module will do.
jest.mock('./useStreamRoom', () => ({}));

it.each([
  ['is taken out of the circle doesn’t wait for its stream', null, /no longer a member/],
  ['comes before there is a stream waits for it', { id: 2, name: 'Asthma' }, /not ready yet/],
])('whoever %s', async (_, circle, words) => {
  await changeLanguage('en');
  const getCircleDetail = async () => envelope(circle);
  await openScreen(LiveStreamViewer, { getCircleDetail }, { circle_id: 2 });
  screen.getByText(words);
});
