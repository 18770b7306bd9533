import { DeviceEventEmitter } from 'react-native';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { openedStore } from '../platform/chatStore/openedStore';
import { ActionTypes } from '../store/ActionTypes';
import { setAuthStack } from '../store/actions';
import type { Session } from '../store/records';
import { listeners, store } from '../store/store';
import { alert } from '../utils/alert';
import { alertQueue } from '../utils/alertQueue';
import { watchExpiry } from './expiry';

jest.mock('../utils/alert');
jest.mock('../utils/takeAlerts', () => jest.requireActual('../utils/takeAlerts.web'));

beforeAll(() => {
  watchExpiry((end) => end());
});

test('each session ends once, however many requests are refused', () => {
  const logout = jest.fn();
  listeners.startListening({ type: ActionTypes.LOGOUT, effect: logout });
  const change = (session: Partial<Session> | null) =>
    store.dispatch(setAuthStack(session as Session | null));
  const refuse = (token: string) => {
    for (const _ of [1, 2, 3]) DeviceEventEmitter.emit(INVALID_TOKEN, token);
  };

  for (const jwtToken of ['first', 'second', 'second']) {
    logout.mockClear();
    jest.mocked(alert).mockClear();
    change({ jwtToken });
    refuse('a session before');
    expect(logout).not.toHaveBeenCalled();
    refuse(jwtToken);
    // The clean-up's own requests are refused as well, and the profile may still change.
    change({ jwtToken, name: 'Anh' });
    refuse(jwtToken);
    change(null);
    refuse(jwtToken);
    expect(logout).toHaveBeenCalledTimes(1);
    expect(alert).toHaveBeenCalledTimes(1);
  }
});

test('the doctor hears which messages go with an expired session', () => {
  jest.spyOn(openedStore, 'countUnkept').mockReturnValueOnce(2);
  store.dispatch(setAuthStack({ jwtToken: 'third' } as Session));
  DeviceEventEmitter.emit(INVALID_TOKEN, 'third');
  const loss = translate('components.unkeptMessages', { count: 2 });
  expect(alert).toHaveBeenLastCalledWith(translate('common.expires'), loss);
});

test('nobody else reads what the doctor was told of a patient; he does once he is back', () => {
  const change = (session: Partial<Session> | null) =>
    store.dispatch(setAuthStack(session as Session | null));
  const isToldAfter = (next: Partial<Session>) => {
    change({ jwtToken: 'fourth', userID: 1 });
    alertQueue.add({ title: 'Trần Thị Bích: not saved', buttons: [] });
    alertQueue.add({ title: 'Delete?', buttons: [{ text: 'Yes' }, { text: 'No' }] });
    DeviceEventEmitter.emit(INVALID_TOKEN, 'fourth');
    expect(alertQueue.getState()).toEqual([]);
    change(null);
    jest.mocked(alert).mockClear();
    change({ jwtToken: 'fifth', ...next });
    return jest.mocked(alert).mock.calls.map(([title]) => title);
  };
  expect(isToldAfter({ userID: 2 })).toEqual([]);
  expect(isToldAfter({ userID: 1 })).toEqual(['Trần Thị Bích: not saved']);
});
