import axios, { isAxiosError } from 'axios';
import { REQUEST_TIMEOUT } from '../api/BaseRequest';
import { backEnd } from '../api/backEnd';
import { SetAwsAction, setAwsToken } from '../store/actions';
import type { SecondBackEndTokens } from '../store/records';
import { store } from '../store/store';
import { URL_API_TAMU02_PROD } from '../utils/Constant';
import { attempt } from './attempt';
import { getToken } from './currentSession';

type Reply = { code?: number; data?: Partial<SecondBackEndTokens> };

const post = async <Answer = Reply>(
  path: string,
  body: object,
  { headers = {}, timeout = REQUEST_TIMEOUT } = {},
) => {
  const { data } = await axios.post<Answer>(store.getState().APIReducer.awsURL + path, body, {
    headers: { 'Content-Type': 'application/json', ...headers },
    timeout,
  });
  return data;
};

/** In milliseconds. Its documents come from a hospital's system, which takes its time. */
const DOCUMENT_TIMEOUT = 600_000;

/** Asks in the name of the doctor who is signed in. */
export const askSecondBackEnd = async <Answer>(path: string, body: object) => {
  const { aws_token } = store.getState().authStackReducer;
  if (!aws_token) throw new Error('Nobody is signed in to the second back end');
  return post<Answer>(path, body, {
    headers: { Authorization: `Bearer ${aws_token.accessToken}` },
    timeout: DOCUMENT_TIMEOUT,
  });
};

/** It has accounts of its own: a doctor whom it doesn't know is signed up with the same words. */
export const signInToSecondBackEnd = async (
  credentials: { email: string; password: string },
  isCurrent: () => boolean,
) => {
  const signIn = () => post('/api/go/userlogin', credentials);
  const { code, data } = await signIn().catch(async (failure) => {
    if (!isAxiosError(failure) || failure.response?.status !== 400) throw failure;
    await post('/api/go/usersignup', { ...credentials, phone: '' });
    return signIn();
  });
  const { accessToken, refreshToken } = data ?? {};
  if (Number(code) !== 200 || !accessToken || !refreshToken) throw new Error('no tokens');
  if (isCurrent()) store.dispatch(setAwsToken({ accessToken, refreshToken }));
};

/** A doctor's new password has ended what was opened with the former one. */
export const reopenSecondBackEnd = (password: string) => {
  const session = getToken();
  return attempt('Second back end', async () => {
    const { username: email } = await backEnd().getMeNonMobile();
    await signInToSecondBackEnd({ email, password }, () => getToken() === session);
  });
};

const renewTokens = async (held: SecondBackEndTokens) => {
  const { data } = await post('/api/go/refresh-token', { refresh_token: held.refreshToken });
  const { accessToken, refreshToken } = data ?? {};
  const isStillHeld = store.getState().authStackReducer.aws_token === held;
  if (accessToken && refreshToken && isStillHeld)
    store.dispatch(setAwsToken({ accessToken, refreshToken }));
};

/** At every start of the app: new tokens from where the old ones came, then on to today's address. */
export const renewSecondBackEnd = () => {
  const { APIReducer, authStackReducer } = store.getState();
  const { aws_token } = authStackReducer;
  if (aws_token) void attempt('Second back end', () => renewTokens(aws_token));
  if (APIReducer.awsURL) store.dispatch(SetAwsAction(URL_API_TAMU02_PROD));
};
