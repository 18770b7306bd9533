import AsyncStorage from '@react-native-async-storage/async-storage';
import axios from 'axios';
import { REQUEST_TIMEOUT } from '../api/BaseRequest';
import { backEnd, openAnswer } from '../api/backEnd';
import { mayHaveArrived } from '../api/lostAnswers';
import type { MeAccount } from '../api/records/account';
import type { PageInfo, Paginator, RequestFailure } from '../api/records/reply';
import type { Workspace } from '../api/records/workspaces';
import { tidyFields } from '../api/tidyFields';
import {
  SetWorkspaceAction,
  setAuthStack,
  setConferenceListId,
  setEcomSupplier,
  setWorkspaceConfig,
  setWorkspaceOrgId,
} from '../store/actions';
import type { Session } from '../store/records';
import { persistor, store } from '../store/store';
import { withTimeout } from '../utils/withTimeout';
import { attempt } from './attempt';
import { getBaseUrl, getToken } from './currentSession';
import { drafts } from './drafts';
import { tellOtherTabs } from './followOtherTabs';
import { formerWorkspace } from './formerWorkspace';
import { openNewPage } from './newPage';
import { openMarket } from './openMarket';
import { renewPushToken } from './renewPushToken';
import { signInToSecondBackEnd } from './secondBackEnd';
import { keepConfig } from './workspaceQuery';

export type Credentials = { email: string; password: string };

const JSON_HEADERS = { 'Content-Type': 'application/json', Accept: 'application/json' };

type Page<Row> = { data: Paginator<Row> };

/** These requests come before there is a session, so they don't go through the request factory. */
const get = async <Body>(path: string, token: string) => {
  const { data } = await axios.get<Body>(getBaseUrl() + path, {
    ...tidyFields,
    headers: { ...JSON_HEADERS, Authorization: `Bearer ${token}` },
    timeout: REQUEST_TIMEOUT,
  });
  return data;
};

export const setWorkspace = (workspace?: Workspace) => {
  store.dispatch(SetWorkspaceAction(workspace?.id ?? null));
  store.dispatch(setWorkspaceOrgId(workspace?.org_id ?? null));
  if (workspace) keepConfig(workspace);
};

const returnTo = async ({ userID }: Session) => {
  const former = await formerWorkspace.of(userID);
  if (!former) return;
  store.dispatch(SetWorkspaceAction(former.wsID));
  store.dispatch(setWorkspaceOrgId(former.org_id));
  store.dispatch(setWorkspaceConfig(former.ehc_config));
};

/** In milliseconds: later, the workspace is found behind the opened app. */
const PATIENCE = 10_000;

const firstWorkspace = async (token: string) =>
  (await get<Page<Workspace>>('api/doctor/clinics', token)).data.data[0];

/** For whom the sign-in has found none. He may have chosen one himself meanwhile, or have left. */
export const chooseWorkspace = async ({ jwtToken }: Session) => {
  const workspace = await firstWorkspace(jwtToken);
  const isMissing = !store.getState().WorkspaceReducer.wsID;
  if (isMissing && getToken() === jwtToken) setWorkspace(workspace);
};

const loadSession = async (token: string) => {
  const { id, username, avatar, doctor, conference } = await get<MeAccount>(
    'api/go/auth/doctor/v2/me',
    token,
  );
  if (!doctor) throw new Error('the account has no doctor');
  const session: Session = {
    jwtToken: token,
    userID: id,
    doctorID: doctor.id,
    name: doctor.name || username,
    avatar: avatar || null,
    phone: doctor.phone || '',
    code: doctor.code || '',
  };
  return { session, conferences: conference ?? [] };
};

const rememberConferenceCircles = async (token: string, isCurrent: () => boolean) => {
  const { page } = await get<{ page?: PageInfo }>('api/go/conference/conference_circle', token);
  if (isCurrent()) await AsyncStorage.setItem('isBVQ', page?.total ? '1' : '0');
};

/** For whoever isn't signed in. Fails with the back end's refusal. */
export const postUnsigned = async <Body>(path: string, body: object) => {
  const reply = await axios.post<Body>(getBaseUrl() + path, body, {
    headers: { ...JSON_HEADERS, 'x-api-key': 'application/json' },
    timeout: REQUEST_TIMEOUT,
  });
  openAnswer(reply);
  return reply.data;
};

/** Exchanges e-mail and password for a token. */
export const requestToken = async ({ email, password }: Credentials) => {
  type Answer = { data?: { access_token?: string } };
  const login = { username: email, password };
  return (await postUnsigned<Answer>('api/auth/login', login)).data?.access_token ?? '';
};

const isWrongPassword = ({ response }: RequestFailure) =>
  response?.status === 400 || response?.status === 401;

/**
 * A token, and the credentials that were right: the second back end asks for them, too. A password copied
 * from a message often brings a blank with it, which nobody sees among the dots. As it was typed comes
 * first: it may end with one.
 */
export const signInWith = async (typed: Credentials) => {
  const trimmed = typed.password.trim();
  const enter = async (credentials: Credentials) => ({
    token: await requestToken(credentials),
    credentials,
  });
  return enter(typed).catch((failure) => {
    if (trimmed === typed.password || !isWrongPassword(failure)) throw failure;
    return enter({ ...typed, password: trimmed });
  });
};

/** Whether the doctor who is signed in could do so with this password. */
export const isOwnPassword = async (password: string) => {
  const { username: email } = await backEnd().getMeNonMobile();
  return requestToken({ email, password }).then(Boolean, (failure) => {
    if (mayHaveArrived(failure)) throw failure;
    return false;
  });
};

/**
 * Prepares the signed-in app and tells whether there is a session. The navigator opens the app as
 * soon as it is stored; what can wait is fetched behind it.
 */
export const openSession = async (token: string, credentials: Credentials) => {
  setWorkspace();
  store.dispatch(setEcomSupplier(null));
  const [, loaded] = await Promise.all([
    attempt('Sign-in, workspace', async () =>
      setWorkspace(await withTimeout(PATIENCE, firstWorkspace(token))),
    ),
    attempt('Sign-in, profile', () => loadSession(token)),
  ]);
  const isNextDoctor = !!loaded && drafts.areLeftByAnother(loaded.session.userID);
  if (loaded) {
    await attempt('Sign-in, former workspace', () => returnTo(loaded.session));
    await attempt('Sign-in, push token', renewPushToken);
    store.dispatch(setAuthStack(loaded.session));
    store.dispatch(setConferenceListId(loaded.conferences));
    // The doctor may close the app at once.
    void attempt('Sign-in, storing', persistor.flush);
  }

  const session = getToken();
  const isCurrent = () => getToken() === session;
  const finish = async () => {
    if (loaded) {
      await attempt('Sign-in, conferences', () => rememberConferenceCircles(token, isCurrent));
      void attempt('Sign-in, market', openMarket);
    }
    await attempt('Sign-in, second back end', () => signInToSecondBackEnd(credentials, isCurrent));
    // Last: they store again what they find, and the second back end would be missing there for good.
    if (loaded && isCurrent()) await tellOtherTabs('signed in');
  };
  const finished = finish();
  if (isNextDoctor) await openNewPage(finished);
  return !!loaded;
};
