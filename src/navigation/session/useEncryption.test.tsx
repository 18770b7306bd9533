/*
 * Drives the hook through a real store and a faked network state, to show that encryption starts
 * only with both a session and a connection. The first start is rejected and the second yields a
 * client, so the connections made one after another walk through failure, retry and success.
 */
import { useNetInfo } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { EThree } from '../../platform/encryption/EThree';
import { startEncryption } from '../../platform/encryption/startEncryption';
import { setAuthStack } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { useEncryption } from './useEncryption';

jest.mock('@react-native-community/netinfo', () => ({
  useNetInfo: jest.fn(() => ({ isConnected: false })),
}));
jest.mock('../../platform/encryption/startEncryption');

test('a start that fails leaves the way free, and the next connection brings another', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const client = { identity: '1001' } as EThree;
  const start = jest.mocked(startEncryption).mockRejectedValueOnce(new Error('Network Error'));
  start.mockResolvedValue(client);
  const { rerender } = renderHook(useEncryption, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  // The asynchronous act lets the promise of the start settle, so the store can be checked right
  // after each change.
  const connect = (isConnected: boolean) =>
    act(async () => {
      jest.mocked(useNetInfo).mockReturnValue({ isConnected } as never);
      rerender({});
    });
  const state = () => store.getState().EThreeReducer;

  // There is a session now but still no connection, so the hook sees no token.
  await act(async () => void store.dispatch(setAuthStack({ jwtToken: 'anh' } as Session)));
  expect(start).not.toHaveBeenCalled();
  await connect(true);
  expect(state()).toMatchObject({ ethree: undefined, loading: false });
  // Going offline takes the token away; its return is what makes the effect run again.
  await connect(false);
  await connect(true);
  expect(state()).toMatchObject({ ethree: client, loading: false });
  // With a client in the store, a further reconnection must not start a third time.
  await connect(false);
  await connect(true);
  expect(start).toHaveBeenCalledTimes(2);
});
