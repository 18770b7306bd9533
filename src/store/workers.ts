import type { ListenerEffectAPI } from '@reduxjs/toolkit';
import { RequestFactory } from '../api/RequestFactory';
import { request } from '../api/request';
import { initAnalytics } from '../platform/analytics/analytics';
import { Constant } from '../utils/Constant';
import { ActionTypes } from './ActionTypes';
import {
  type getChatList,
  type getSendBirdToken,
  setLoading,
  setSendBirdToken,
  updateChatList,
} from './actions';
import type { RootState } from './rootReducer';
import { endSession } from './signOut';
import { type AppDispatch, listeners, store } from './store';

type Api = ListenerEffectAPI<RootState, AppDispatch>;
type Stored = { payload?: { _persist?: { version?: number | string } } };

const getChatListWorker = async ({ payload }: ReturnType<typeof getChatList>, api: Api) => {
  try {
    const { code, data } = await api.pause(request().getAllMsgs());
    const list = code === 200 ? data : undefined;
    if (list) api.dispatch(updateChatList({ ...list }));
    payload.onSuccess?.(data as Record<string, unknown>);
  } catch (failure) {
    if (!api.signal.aborted) payload.onError?.(failure);
  }
};

/** Slices of another version can't be trusted, so the doctor signs in again. */
const checkDataVersionWorker = async ({ payload }: Stored) => {
  const version = payload?._persist?.version ?? 0;
  if (String(version) !== String(Constant.DATA_VERSION)) await endSession();
};

const logoutWorker = async (_: unknown, api: Api) => {
  api.dispatch(setLoading(true));
  await endSession();
  api.dispatch(setLoading(false));
};

const fetchSendBirdToken = async (baseURL: string, token: string) => {
  const reply = await fetch(`${baseURL}api/go/sendbird/access_token`, {
    headers: {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      Authorization: `Bearer ${token}`,
    },
  });
  return reply.json();
};

const getSendBirdTokenWorker = async (
  { callBack }: ReturnType<typeof getSendBirdToken>,
  api: Api,
) => {
  const { APIReducer, authStackReducer } = api.getState();
  const { auth_stack } = authStackReducer;
  if (!auth_stack) return;
  try {
    const reply = await api.pause(fetchSendBirdToken(APIReducer.baseURL, auth_stack.jwtToken));
    const { token: sendBirdToken, expires_at: sendBirdTokenExpiresAt } = reply ?? {};
    const isSameDoctor = api.getState().authStackReducer.auth_stack?.userID === auth_stack.userID;
    if (!sendBirdToken || !sendBirdTokenExpiresAt || !isSameDoctor) return;
    api.dispatch(setSendBirdToken({ sendBirdToken, sendBirdTokenExpiresAt }));
    callBack?.();
  } catch (failure) {
    if (!api.signal.aborted) console.log('Error:', (failure as Error).message);
  }
};

/** Runs the worker for each action of a type; the latest one ends a run that still waits. */
const watch = <Action>(type: string, worker: (action: Action, api: Api) => Promise<void>) =>
  listeners.startListening({
    type,
    effect: (action, api) => {
      api.cancelActiveListeners();
      return worker(action as Action, api as Api);
    },
  });

const watchActions = () => {
  watch(ActionTypes.GET_LIST_CHAT, getChatListWorker);
  watch(ActionTypes.REHYDRATE, checkDataVersionWorker);
  watch(ActionTypes.LOGOUT, logoutWorker);
  watch(ActionTypes.GET_SENDBIRD_TOKEN, getSendBirdTokenWorker);
};

/** `$rf` and `$amp` follow the session and the servers, also while no screen is drawn. */
const followStore = () => {
  const { APIReducer, authStackReducer } = store.getState();
  globalThis.$rf = new RequestFactory(authStackReducer.auth_stack, APIReducer.baseURL);
  globalThis.$amp = initAnalytics(APIReducer.AMPKey);
};

/** Once in a process, before the stored slices are read back. */
export const rootWorker = () => {
  followStore();
  store.subscribe(followStore);
  watchActions();
};
