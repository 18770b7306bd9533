import { DeviceEventEmitter } from 'react-native';
import { INVALID_TOKEN } from '../api/RequestFactory';
import { translate } from '../i18n/i18n';
import { openedStore } from '../platform/chatStore/openedStore';
import { pushClient } from '../platform/push/pushClient';
import { secretStorage } from '../platform/secrets/secretStorage';
import { ActionTypes } from '../store/ActionTypes';
import { setAuthStack } from '../store/actions';
import type { Session } from '../store/records';
import { listeners, store } from '../store/store';
import { alert } from '../utils/alert';
import { alertQueue } from '../utils/alertQueue';
import { wait } from '../utils/wait';
import { getToken } from './currentSession';
import { watchExpiry } from './expiry';

jest.mock('../utils/alert');
jest.mock('../utils/takeAlerts', () => jest.requireActual('../utils/takeAlerts.web'));

beforeAll(() => {
  watchExpiry((end) => end());
});

beforeEach(() => secretStorage.removeItem('persist:primary'));

const refuse = async (token: string) => {
  for (const _ of [1, 2, 3]) DeviceEventEmitter.emit(INVALID_TOKEN, token);
  // What is stored is read first.
  await wait(0);
};

test('each session ends once, however many requests are refused', async () => {
  const logout = jest.fn();
  listeners.startListening({ type: ActionTypes.LOGOUT, effect: logout });
  const change = (session: Partial<Session> | null) =>
    store.dispatch(setAuthStack(session as Session | null));

  for (const jwtToken of ['first', 'second', 'second']) {
    logout.mockClear();
    jest.mocked(alert).mockClear();
    change({ jwtToken });
    await refuse('a session before');
    expect(logout).not.toHaveBeenCalled();
    await refuse(jwtToken);
    // The clean-up's own requests are refused as well, and the profile may still change.
    change({ jwtToken, name: 'Anh' });
    await refuse(jwtToken);
    change(null);
    await refuse(jwtToken);
    expect(logout).toHaveBeenCalledTimes(1);
    expect(alert).toHaveBeenCalledTimes(1);
  }
});

test('the doctor hears which messages go with an expired session', async () => {
  jest.spyOn(openedStore, 'countUnkept').mockReturnValueOnce(2);
  store.dispatch(setAuthStack({ jwtToken: 'third' } as Session));
  await refuse('third');
  const loss = translate('components.unkeptMessages', { count: 2 });
  expect(alert).toHaveBeenLastCalledWith(translate('common.expires'), loss);
});

test('the doctor hears which messages still wait, and go if a colleague signs in', async () => {
  jest.spyOn(openedStore, 'countUnsent').mockResolvedValueOnce(1);
  store.dispatch(setAuthStack({ jwtToken: 'waiting' } as Session));
  await refuse('waiting');
  const waiting = translate('components.unsentMessages', { count: 1 });
  expect(alert).toHaveBeenLastCalledWith(translate('common.expires'), waiting);
});

test('nobody else reads what the doctor was told of a patient; he does once he is back', async () => {
  const change = (session: Partial<Session> | null) =>
    store.dispatch(setAuthStack(session as Session | null));
  const isToldAfter = async (next: Partial<Session>) => {
    change({ jwtToken: 'fourth', userID: 1 });
    alertQueue.add({ title: 'Trần Thị Bích: not saved', buttons: [] });
    alertQueue.add({ title: 'Delete?', buttons: [{ text: 'Yes' }, { text: 'No' }] });
    await refuse('fourth');
    expect(alertQueue.getState()).toEqual([]);
    change(null);
    jest.mocked(alert).mockClear();
    change({ jwtToken: 'fifth', ...next });
    return jest.mocked(alert).mock.calls.map(([title]) => title);
  };
  expect(await isToldAfter({ userID: 2 })).toEqual([]);
  expect(await isToldAfter({ userID: 1 })).toEqual(['Trần Thị Bích: not saved']);
});

test('a tab that was asleep joins the next session, and leaves its pushes to it', async () => {
  await secretStorage.setItem('push-token', 'former');
  await pushClient.getToken();
  store.dispatch(setAuthStack({ jwtToken: 'sixth', userID: 1 } as Session));
  const slices = {
    authStackReducer: JSON.stringify({ auth_stack: { jwtToken: 'next', userID: 1 } }),
  };
  await secretStorage.setItem('persist:primary', JSON.stringify(slices));
  await secretStorage.setItem('push-token', 'next');
  jest.mocked(alert).mockClear();
  await refuse('sixth');
  expect(alert).not.toHaveBeenCalled();
  expect([getToken(), await pushClient.getToken()]).toEqual(['next', 'next']);
});
