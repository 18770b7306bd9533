/*
 * Renders the panel in a running outgoing talk and flips the two shared stores, noMicrophone and
 * lostLine, to see the panel follow them. The audio and WebRTC modules are replaced by empty
 * objects, so no device is needed.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { lostLine } from '../../../platform/calls/lostLine';
import { noMicrophone } from '../../../platform/calls/noMicrophone';
import { store } from '../../../store/store';
import CallPanel from './CallPanel';

jest.mock('../../../platform/media/audioRoute', () => ({ audioRoute: {} }));
jest.mock('../../../platform/media/webrtc', () => ({}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

/**
 * Wrapped in act, so that the renders caused by the timers are done before the next check.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));

/**
 * Fake timers come first, so that activeSince is taken from the same fake clock that pass moves
 * on.
 */
const talk = () => {
  jest.useFakeTimers();
  const call = { uuid: 'u', handle: '3001', name: 'Hoa', activeSince: Date.now() };
  const state = { isIncoming: false, isAnswered: true, isMuted: false, isHeld: false };
  render(
    <Provider store={store}>
      <CallPanel call={{ ...call, ...state, isOver: false, isInApp: true }} />
    </Provider>,
  );
};

it('shows that a doctor without a microphone isn’t heard', async () => {
  talk();
  await pass(0);
  const mute = () => screen.getByRole('switch', { name: 'Tắt tiếng' });
  expect(mute()).not.toBeChecked();
  act(() => noMicrophone.setState(true, true));
  expect(screen.getByText('Micro của bạn đang không sẵn sàng')).toBeVisible();
  expect(mute()).toBeChecked();
  expect(mute()).toBeDisabled();
  // The store outlives the test, so it is set back for the next one.
  act(() => noMicrophone.setState(false, true));
});

it('says that the line is gone as long as it is, and counts on', async () => {
  talk();
  await pass(5000);
  expect(screen.getByText('00:05')).toBeVisible();
  act(() => lostLine.setState(true, true));
  expect(screen.getByText('Đang kết nối')).toBeVisible();
  act(() => lostLine.setState(false, true));
  // Five seconds before the loss and one after it make 00:06.
  await pass(1000);
  expect(screen.getByText('00:06')).toBeVisible();
});
