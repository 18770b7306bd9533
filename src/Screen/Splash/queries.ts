import { queryOptions, replaceEqualDeep } from '@tanstack/react-query';
import type { Me } from '../../api/records/account';
import { request } from '../../api/request';
import { SetDoctorInfoReducer } from '../../store/actions';
import { getToken } from '../../store/session';
import { store } from '../../store/store';

const NO_PROFILE = 'cant_get_info';

const loadMe = async (): Promise<Me | typeof NO_PROFILE> => {
  const token = getToken();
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

/** The signed-in doctor, also kept in the store. Never fails and never waits for a network. */
export const meQuery = queryOptions({
  queryKey: ['get_me'],
  queryFn: loadMe,
  networkMode: 'always',
  refetchOnReconnect: true,
});
