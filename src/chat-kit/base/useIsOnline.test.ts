/*
 * Checks how the phone's network, the chat's own connection and the app's state together decide
 * whether the chat counts as online. The hook runs against a real client with a fake connection.
 * The listeners it registers are caught in variables, through which the tests play the phone.
 */
import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { ChatClient } from '../../platform/chat/ChatClient';
import { networkStatus } from './device/networkStatus';
import { registerNativeHandlers } from './nativeHandlers';
import { useIsOnline } from './useIsOnline';

// The last test takes the listener from this mock, so it has to be a jest.fn.
jest.mock('@react-native-community/netinfo', () => ({
  addEventListener: jest.fn(() => () => {}),
  fetch: async () => ({ isConnected: true }),
}));

let network = true;
let tellNetwork = (_: boolean) => {};
let tellState = (_: AppStateStatus) => {};

// Registered anew before each test, because the last one puts the real network status in its
// place.
beforeEach(() => {
  registerNativeHandlers({
    NetInfo: {
      fetch: async () => network,
      addEventListener: (listener) => {
        tellNetwork = listener;
        return () => {};
      },
    },
  });
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tellState = listener as typeof tellState;
    return { remove() {} } as never;
  });
});

const open = async () => {
  const client = new ChatClient(() => '');
  const connection = { isHealthy: true, setNetwork: jest.fn(), open: jest.fn(), close: jest.fn() };
  connection.open.mockResolvedValue(undefined);
  // The user is needed as well: without an id the hook opens no connection on return.
  Object.assign(client, { connection, user: { id: '1' } });
  const { result } = renderHook(() => useIsOnline(client));
  // Lets the first answer about the network arrive before anything is checked.
  await act(async () => {});
  return { client, connection, isOnline: () => result.current };
};

test('a healthy connection outlives what the phone says of its network', async () => {
  network = false;
  const { client, connection, isOnline } = await open();
  expect(isOnline()).toBe(true);
  act(() => tellNetwork(false));
  expect(isOnline()).toBe(true);
  expect(connection.setNetwork).toHaveBeenLastCalledWith(false);

  // The same news from the phone now counts, since no healthy connection contradicts it.
  connection.isHealthy = false;
  act(() => tellNetwork(false));
  expect(isOnline()).toBe(false);
  act(() => client.dispatch({ type: 'connection.changed', online: true }));
  expect(isOnline()).toBe(true);
});

test('the connection rests while the app is away', async () => {
  const { client, connection, isOnline } = await open();
  const { state } = client.channel('messaging', 'a');
  act(() => tellState('inactive'));
  // Both states mean "not active", so the second is no change and closes nothing again.
  act(() => tellState('background'));
  expect(connection.close).toHaveBeenCalledTimes(1);
  expect([isOnline(), state.isBehind]).toEqual([false, true]);
  act(() => tellState('active'));
  expect(connection.open).toHaveBeenCalledTimes(1);
});

test('a network that is back is used at once, also on an iPhone, which knows no more of it', async () => {
  registerNativeHandlers({ NetInfo: networkStatus });
  const { connection } = await open();
  // The listener that the real network status has handed to the mocked library.
  const [hear] = jest.mocked(addEventListener).mock.lastCall ?? [];
  const tell = (isConnected: boolean, isInternetReachable = false) =>
    act(() => hear?.({ type: 'wifi', isConnected, isInternetReachable } as NetInfoState));
  // Of five reports only the two changes get through: the first two say what was assumed already,
  // the third gives false, the fourth true, and the fifth repeats it.
  for (const isConnected of [true, true, false, true, true]) tell(isConnected);
  expect(connection.setNetwork.mock.calls).toEqual([[false], [true]]);
  // On Android, of a Wi-Fi whose own line was cut
  tell(true, true);
  // Still connected as before, but the internet has become reachable, and that alone is passed on.
  expect(connection.setNetwork.mock.calls).toEqual([[false], [true], [true]]);
});
