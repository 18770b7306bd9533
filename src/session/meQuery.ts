import { queryOptions, replaceEqualDeep } from '@tanstack/react-query';
import { openAnswer } from '../api/backEnd';
import type { Me } from '../api/records/account';
import { request } from '../api/request';
import { SetDoctorInfoReducer } from '../store/actions';
import { store } from '../store/store';
import { withTimeout } from '../utils/withTimeout';
import { getToken } from './currentSession';

const NO_PROFILE = 'cant_get_info' as const;
const PATIENCE = 3000;
const TRY_AGAIN_AFTER = 10_000;

const loadMe = async (token: string): Promise<Me | typeof NO_PROFILE> => {
  try {
    const answer = await request().getMe();
    openAnswer(answer);
    const { status, data } = answer;
    const isSameSession = getToken() === token;
    if (String(status) !== '200' || !isSameSession) return NO_PROFILE;
    // Keep the same object if nothing has changed, so that screens aren't redrawn.
    const known = store.getState().DoctorInfoReducer.doctorInfo;
    store.dispatch(SetDoctorInfoReducer(replaceEqualDeep(known, data)));
    return data;
  } catch {
    return NO_PROFILE;
  }
};

/** The token of the session for which loading the profile has ended or timed out */
let waitedFor = '';

export const hasWaitedForMe = () => waitedFor === getToken();

const loadMeSoon = async () => {
  const token = getToken();
  const me = await withTimeout(PATIENCE, loadMe(token)).catch(() => NO_PROFILE);
  waitedFor = token;
  return me;
};

/**
 * The signed-in doctor's profile, which is also kept in the store. It never rejects, and after a
 * few seconds it resolves without a profile so that the app can start; a late one still reaches the
 * store.
 */
export const meQuery = queryOptions({
  queryKey: ['get_me'],
  queryFn: loadMeSoon,
  refetchInterval: ({ state }) => state.data === NO_PROFILE && TRY_AGAIN_AFTER,
});
