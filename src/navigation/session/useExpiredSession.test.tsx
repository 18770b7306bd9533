/*
 * Plays two sessions in a row against a real store and counts sign-outs and messages. Refusals
 * arrive as device events that carry the refused token, as the hook expects them.
 */
import { act, renderHook } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { Provider } from 'react-redux';
import { INVALID_TOKEN } from '../../api/RequestFactory';
import { ActionTypes } from '../../store/ActionTypes';
import { setAuthStack } from '../../store/actions';
import type { Session } from '../../store/records';
import { listeners, store } from '../../store/store';
import { alert } from '../../utils/alert';
import { useExpiredSession } from './useExpiredSession';

jest.mock('../../utils/alert');

test('each session ends once, however many requests are refused', () => {
  const logout = jest.fn();
  // Counts the sign-out actions that reach the store, whoever dispatches them.
  listeners.startListening({ type: ActionTypes.LOGOUT, effect: logout });
  const change = (session: Partial<Session> | null) =>
    act(() => void store.dispatch(setAuthStack(session as Session | null)));
  const refuse = (token: string) =>
    act(() => {
      // Three requests that fail together must still end the session once.
      for (const _ of [1, 2, 3]) DeviceEventEmitter.emit(INVALID_TOKEN, token);
    });

  renderHook(useExpiredSession, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  // The second round proves that a new token brings a new listener after the first was removed.
  for (const jwtToken of ['first', 'second']) {
    logout.mockClear();
    jest.mocked(alert).mockClear();
    change({ jwtToken });
    refuse('a session before');
    expect(logout).not.toHaveBeenCalled();
    refuse(jwtToken);
    // The clean-up's own requests are refused as well, and the profile may still change.
    change({ jwtToken, name: 'Anh' });
    // The session object is new but its token is the same, so the effect doesn't run again and no
    // listener comes back.
    refuse(jwtToken);
    change(null);
    refuse(jwtToken);
    expect(logout).toHaveBeenCalledTimes(1);
    expect(alert).toHaveBeenCalledTimes(1);
  }
});
