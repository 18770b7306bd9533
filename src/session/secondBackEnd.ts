import axios, { isAxiosError } from 'axios';
import { REQUEST_TIMEOUT } from '../api/BaseRequest';
import { SetAwsAction, setAwsToken } from '../store/actions';
import type { SecondBackEndTokens } from '../store/records';
import { store } from '../store/store';
import { URL_API_TAMU02_PROD } from '../utils/Constant';
import { attempt } from './attempt';

type Reply = { code?: number; data?: Partial<SecondBackEndTokens> };

const post = async (path: string, body: object) => {
  const { data } = await axios.post<Reply>(store.getState().APIReducer.awsURL + path, body, {
    headers: { 'Content-Type': 'application/json' },
    timeout: REQUEST_TIMEOUT,
  });
  return data;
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
  if (code !== 200 || !accessToken || !refreshToken) throw new Error('no tokens');
  if (isCurrent()) store.dispatch(setAwsToken({ accessToken, refreshToken }));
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
