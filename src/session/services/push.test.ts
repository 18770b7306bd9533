import { onlineManager } from '@tanstack/react-query';
import axios, { AxiosError } from 'axios';
import { RequestFactory } from '../../api/RequestFactory';
import { pushClient } from '../../platform/push/pushClient';
import { setAuthStack, setFCMToken } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { push } from './push';

jest.spyOn(console, 'warn').mockImplementation(() => {});
jest.spyOn(pushClient, 'getToken').mockResolvedValue('phone');
const deleteToken = jest.spyOn(pushClient, 'deleteToken').mockResolvedValue(undefined);

const anh = { jwtToken: 'anh', userID: 1001 } as Session;
const ha = { jwtToken: 'ha', userID: 1003 } as Session;

/** What has reached the back end, by whom */
const heard: string[] = [];
let isReachable = true;
let canDelete = true;
axios.defaults.adapter = async (config) => {
  if (!isReachable || (config.method === 'delete' && !canDelete))
    throw new AxiosError('Network Error');
  heard.push(`${config.method} ${String(config.headers.Authorization).slice(7)}`);
  return { data: {}, status: 200, statusText: '', headers: {}, config };
};

const signIn = async (session: Session) => {
  store.dispatch(setAuthStack(session));
  store.dispatch(setFCMToken('phone'));
  globalThis.$rf = new RequestFactory(session, 'https://zeva.test/');
  await push.start?.(session);
};

const signOut = async (session: Session) => {
  await push.stop?.(session);
  store.dispatch(setAuthStack(null));
};

const connect = async (isOnline: boolean) => {
  isReachable = isOnline;
  onlineManager.setOnline(isOnline);
  await new Promise((resolve) => setTimeout(resolve, 50));
};

beforeEach(async () => {
  await connect(true);
  await signIn(anh);
  heard.length = 0;
});

push.setUp?.();

test('a sign-out without a network reaches the back end once there is one', async () => {
  await connect(false);
  deleteToken.mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'));
  await signOut(anh);
  expect(heard).toEqual([]);
  await connect(true);
  await connect(true);
  expect(heard).toEqual(['delete anh']);
});

test('a session that ended without a network ends at the back end, too, before the next one begins there', async () => {
  await connect(false);
  await signOut(anh);
  isReachable = true;
  await signIn(ha);
  await connect(true);
  expect(heard).toEqual(['delete anh', 'post ha']);
});

test('the next doctor goes on getting pushes when the last one’s session ends late', async () => {
  await connect(false);
  await signOut(anh);
  isReachable = true;
  canDelete = false;
  await signIn(ha);
  canDelete = true;
  await connect(true);
  expect(heard).toEqual(['post ha', 'delete anh', 'post ha']);
});
