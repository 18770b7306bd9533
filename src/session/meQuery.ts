import { queryOptions, replaceEqualDeep } from '@tanstack/react-query';
import type { Me } from '../api/records/account';
import { request } from '../api/request';
import { SetDoctorInfoReducer } from '../store/actions';
import { store } from '../store/store';
import { inTime } from '../utils/inTime';
import { getToken } from './currentSession';

const NO_PROFILE = 'cant_get_info' as const;
const PATIENCE = 3000;
const TRY_AGAIN_AFTER = 10_000;

const loadMe = async (token: string): Promise<Me | typeof NO_PROFILE> => {
  try {
    const { status, data } = await request().getMe();
    const isSameSession = getToken() === token;
    if (String(status) !== '200' || !isSameSession) return NO_PROFILE;
    // The same profile stays the same object, so that nothing is drawn anew for it.
    const known = store.getState().DoctorInfoReducer.doctorInfo;
    store.dispatch(SetDoctorInfoReducer(replaceEqualDeep(known, data)));
    return data;
  } catch {
    return NO_PROFILE;
  }
};

/** The session whose profile the app has waited for. */
let waitedFor = '';

export const hasWaitedForMe = () => waitedFor === getToken();

const loadMeSoon = async () => {
  const token = getToken();
  const me = await inTime(PATIENCE, loadMe(token)).catch(() => NO_PROFILE);
  waitedFor = token;
  return me;
};

/**
 * The signed-in doctor, also kept in the store. Never fails, and doesn't hold up the app: a profile
 * that takes longer than a few seconds reaches the store by itself.
 */
export const meQuery = queryOptions({
  queryKey: ['get_me'],
  queryFn: loadMeSoon,
  networkMode: 'always',
  refetchOnReconnect: true,
  refetchInterval: ({ state }) => state.data === NO_PROFILE && TRY_AGAIN_AFTER,
});
