/*
 * Turns an e-mail and password into a signed-in app. The caller first gets a token from
 * requestToken and then hands it to openSession, which loads workspace and profile side by side,
 * writes the session into the store and lets slower work run on unawaited. Steps inside
 * openSession go through attempt, so a failing one leaves undefined instead of stopping the rest.
 * Results travel through the store, apart from one flag that is kept in AsyncStorage.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import axios, { isAxiosError } from 'axios';
import { REQUEST_TIMEOUT } from '../../api/BaseRequest';
import type { MeAccount } from '../../api/records/account';
import type { PageInfo, Paginator } from '../../api/records/reply';
import type { Workspace } from '../../api/records/workspaces';
import {
  SetWorkspaceAction,
  setAuthStack,
  setAwsToken,
  setConferenceListId,
  setEcomSupplier,
  setWorkspaceOrgId,
} from '../../store/actions';
import { openMarket } from '../../store/openMarket';
import type { SecondBackEndTokens, Session } from '../../store/records';
import { getBaseUrl, getToken } from '../../store/session';
import { store } from '../../store/store';

export type Credentials = { email: string; password: string };

const JSON_HEADERS = { 'Content-Type': 'application/json', Accept: 'application/json' };

type Page<Row> = { data: Paginator<Row> };
type SecondReply = { code: number; data?: SecondBackEndTokens };

/** These requests come before there is a session, so they don't go through the request factory. */
const get = async <Body>(path: string, token: string) => {
  const { data } = await axios.get<Body>(getBaseUrl() + path, {
    headers: { ...JSON_HEADERS, Authorization: `Bearer ${token}` },
    timeout: REQUEST_TIMEOUT,
  });
  return data;
};

const postToSecondBackEnd = (path: string, body: object) =>
  axios.post<SecondReply>(store.getState().APIReducer.awsURL + path, body, {
    headers: { 'Content-Type': 'application/json' },
    timeout: REQUEST_TIMEOUT,
  });

/** A failed step doesn't hold up the others. Its error object holds password and token: never log it. */
const attempt = async <Value>(step: string, run: () => Promise<Value>) => {
  // The await matters: a bare return of the promise would let its rejection slip past this catch.
  // A failed step resolves to undefined, which openSession reads as not loaded.
  try {
    return await run();
  } catch (failure) {
    console.warn(`Sign-in, ${step}: ${(failure as Error).message}`);
  }
};

/**
 * Without a workspace both ids become null, so the two values in the store change together.
 */
const setWorkspace = (workspace?: Workspace) => {
  store.dispatch(SetWorkspaceAction(workspace?.id ?? null));
  store.dispatch(setWorkspaceOrgId(workspace?.org_id ?? null));
};

const chooseWorkspace = async (token: string) => {
  // Workspace and supplier are emptied before the request, so if it fails nothing of an earlier
  // account stays behind.
  setWorkspace();
  store.dispatch(setEcomSupplier(null));
  const { data } = await get<Page<Workspace>>('api/doctor/clinics', token);
  // The first workspace on the page is taken. With an empty list this is undefined, and both ids
  // stay null.
  setWorkspace(data.data[0]);
};

const loadSession = async (token: string) => {
  const { id, username, avatar, doctor, conference } = await get<MeAccount>(
    'api/go/auth/doctor/v2/me',
    token,
  );
  // Thrown inside attempt, this makes openSession return false, and no session is stored.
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
  // A missing page or a total of 0 is kept as '0', a total of 3 as '1'. The check comes after the
  // request, because the session may have changed while it ran.
  if (isCurrent()) await AsyncStorage.setItem('isBVQ', page?.total ? '1' : '0');
};

const signInToSecondBackEnd = async (credentials: Credentials, isCurrent: () => boolean) => {
  const signIn = () => postToSecondBackEnd('/api/go/userlogin', credentials);
  // A 400 is answered by signing up with the same credentials and signing in once more. Other
  // failures, such as a 500 or a timeout, are passed on, and so is a failure of the second
  // sign-in.
  const { data } = await signIn().catch(async (failure) => {
    if (!isAxiosError(failure) || failure.response?.status !== 400) throw failure;
    await postToSecondBackEnd('/api/go/usersignup', { ...credentials, phone: '' });
    return signIn();
  });
  const { accessToken, refreshToken } = data.data ?? {};
  // A successful HTTP status isn't enough here: the body must carry code 200 and both tokens, or
  // nothing is stored.
  if (data.code !== 200 || !accessToken || !refreshToken) throw new Error('no tokens');
  if (isCurrent()) store.dispatch(setAwsToken({ accessToken, refreshToken }));
};

/** Exchanges e-mail and password for a token. Fails with the back end's refusal. */
export const requestToken = async ({ email, password }: Credentials) => {
  const { data } = await axios.post<{ data?: { access_token?: string } }>(
    `${getBaseUrl()}api/auth/login`,
    { username: email, password },
    { headers: { ...JSON_HEADERS, 'x-api-key': 'application/json' }, timeout: REQUEST_TIMEOUT },
  );
  return data.data?.access_token ?? '';
};

/**
 * Prepares the signed-in app and tells whether there is a session. The navigator opens the app as
 * soon as it is stored; what can wait is fetched behind it.
 */
export const openSession = async (token: string, credentials: Credentials) => {
  // Neither promise rejects, since attempt catches the failures, so the profile is still used when
  // the workspace couldn't be loaded. The workspace's own result is skipped, as it is already in
  // the store.
  const [, loaded] = await Promise.all([
    attempt('workspace', () => chooseWorkspace(token)),
    attempt('profile', () => loadSession(token)),
  ]);
  if (loaded) {
    store.dispatch(setAuthStack(loaded.session));
    store.dispatch(setConferenceListId(loaded.conferences));
  }

  // Read after the session has been stored, so that it is the new token. Later steps compare
  // against it and drop their result once another token, or none, has taken its place.
  const session = getToken();
  const isCurrent = () => getToken() === session;
  const finish = async () => {
    if (loaded) {
      await attempt('conferences', () => rememberConferenceCircles(token, isCurrent));
      // Not awaited, so the second back end doesn't wait for the market. It still goes through
      // attempt, which logs its failure.
      void attempt('market', openMarket);
    }
    await attempt('second back end', () => signInToSecondBackEnd(credentials, isCurrent));
  };
  // Left running on purpose: openSession answers as soon as workspace and profile are settled. The
  // second back end is tried even when no profile was loaded.
  void finish();
  return !!loaded;
};
