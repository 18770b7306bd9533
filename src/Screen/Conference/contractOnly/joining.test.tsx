/*
 * Opens the real screens with their neighbours mocked, to see where the link in the field comes
 * from and what happens without a room.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react-native';
import { addEventListener, getLinkingURL } from 'expo-linking';
import { openScreen } from '../../../testing/openScreen';
import { MEET_URL } from './joinLinks';
import QRCode from './QRCode';
import Welcome from './Welcome';

jest.mock('expo-linking', () => ({
  addEventListener: jest.fn(() => ({ remove() {} })),
  getLinkingURL: jest.fn(),
}));
jest.mock('../room/ConferenceRoom', () => ({ ConferenceRoom: () => null }));
jest.mock('./PreviewModal', () => ({ PreviewModal: () => null }));
jest.mock('../../../navigation/navigationService', () => ({
  navigate: jest.fn(),
}));

/**
 * The second half of the test for the field relies on links of this host being accepted by the
 * settings in use.
 */
const OURS = 'http://localhost:4000/meeting';

test('the field takes a stored link, and one that opens the app', async () => {
  jest.mocked(getLinkingURL).mockReturnValue(`${OURS}/first`);
  await openScreen(QRCode, {});
  const shows = (link: string) =>
    expect(screen.getByLabelText('Joining Link').props.value).toBe(link);
  shows(`${OURS}/first`);

  // Calls the listener that the screen registered first, as the system would when a link arrives.
  const open = (url: string) =>
    act(() => jest.mocked(addEventListener).mock.calls[0]?.[1]({ url }));
  open(`${OURS}/second`);
  // This one leads to no room, so the second link stays.
  open('zevapro://payment/7');
  shows(`${OURS}/second`);

  screen.unmount();
  // The first link is still returned on opening, but storage answers later and so wins.
  await AsyncStorage.setItem(MEET_URL, `${OURS}/stored`);
  await openScreen(QRCode, {});
  shows(`${OURS}/stored`);
});

test('whoever was let into no room is back at once', async () => {
  const { openRoute } = await openScreen(Welcome, {});
  expect(openRoute()).toBe('Before');
});
