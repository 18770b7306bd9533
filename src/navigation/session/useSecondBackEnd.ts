/*
 * Runs once when the hook mounts: it sets the address of the second back end if one is held, and
 * trades the stored refresh token for a new pair. It reads the store directly instead of
 * subscribing, so later changes don't start it again.
 */
import axios from 'axios';
import { useEffect } from 'react';
import { REQUEST_TIMEOUT } from '../../api/BaseRequest';
import { SetAwsAction, setAwsToken } from '../../store/actions';
import type { SecondBackEndTokens } from '../../store/records';
import { store } from '../../store/store';
import { URL_API_TAMU02_PROD } from '../../utils/Constant';

const refreshAwsToken = async (root: string, tokens: SecondBackEndTokens) => {
  const { status, data } = await axios.post<{ data?: Partial<SecondBackEndTokens> }>(
    `${root}/api/go/refresh-token`,
    { refresh_token: tokens.refreshToken },
    { headers: { 'Content-Type': 'application/json' }, timeout: REQUEST_TIMEOUT },
  );
  const { accessToken, refreshToken } = data?.data ?? {};
  // Compared by reference: if the tokens were replaced or removed while the request ran, the late
  // answer must not overwrite that.
  const isStillHeld = store.getState().authStackReducer.aws_token === tokens;
  // Both tokens have to be there; with half a pair the old one is kept.
  if (status === 200 && accessToken && refreshToken && isStillHeld)
    store.dispatch(setAwsToken({ accessToken, refreshToken }));
};

const startWithSecondBackEnd = () => {
  const { APIReducer, authStackReducer } = store.getState();
  const { awsURL } = APIReducer;
  if (awsURL) store.dispatch(SetAwsAction(URL_API_TAMU02_PROD));
  if (authStackReducer.aws_token)
    refreshAwsToken(awsURL, authStackReducer.aws_token).catch((failure: Error) =>
      console.log('onRefreshAWSToken err', failure.message),
    );
};

/** Its tokens are renewed at every start of the app. */
export const useSecondBackEnd = () => useEffect(startWithSecondBackEnd, []);
