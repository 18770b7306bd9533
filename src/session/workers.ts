import type { ListenerEffectAPI } from '@reduxjs/toolkit';
import { RequestFactory } from '../api/RequestFactory';
import { request } from '../api/request';
import { initAnalytics } from '../platform/analytics/analytics';
import { ActionTypes } from '../store/ActionTypes';
import {
  type getChatList,
  type getSendBirdToken,
  setLoading,
  setSendBirdToken,
  updateChatList,
} from '../store/actions';
import type { RootState } from '../store/rootReducer';
import { type AppDispatch, listeners, store } from '../store/store';
import { setPictureRoot } from '../utils/avatarUrl';
import { Constant } from '../utils/Constant';
import { currentSession } from './currentSession';
import { drafts } from './drafts';
import { services } from './services';
import { endSession } from './signOut';

type Api = ListenerEffectAPI<RootState, AppDispatch>;
type SendBirdReply = { token?: string; expires_at?: string | number };
type Stored = { payload?: { _persist?: { version?: number | string } } };

const getChatListWorker = async ({ payload }: ReturnType<typeof getChatList>, api: Api) => {
  const doctor = currentSession()?.userID;
  try {
    const { code, data } = await api.pause(request().getAllMsgs());
    if (currentSession()?.userID !== doctor) return;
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

const fetchSendBirdToken = async () =>
  (await $rf.getClient()?.get<SendBirdReply | null>('api/go/sendbird/access_token'))?.data;

const getSendBirdTokenWorker = async (
  { callBack }: ReturnType<typeof getSendBirdToken>,
  api: Api,
) => {
  const doctor = currentSession()?.userID;
  try {
    const reply = await api.pause(fetchSendBirdToken());
    const { token: sendBirdToken, expires_at: sendBirdTokenExpiresAt } = reply ?? {};
    const isSameDoctor = currentSession()?.userID === doctor;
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

/** What knows no store follows the session and the servers, also while no screen is drawn. */
const followStore = () => {
  const { baseURL, AMPKey } = store.getState().APIReducer;
  const session = currentSession();
  globalThis.$rf = new RequestFactory(session, baseURL);
  globalThis.$amp = initAnalytics(AMPKey);
  setPictureRoot(baseURL);
  if (session) drafts.belongTo(session.userID);
};

/** Once in a process, before the stored slices are read back. */
export const rootWorker = () => {
  followStore();
  store.subscribe(followStore);
  watchActions();
  for (const service of services) service.setUp?.();
};
