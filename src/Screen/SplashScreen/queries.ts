import { queryOptions } from '@tanstack/react-query';
import type { Me } from '../../api/records/identity';
import { request } from '../../api/request';
import { SetDoctorInfoReducer } from '../../store/actions';
import { store } from '../../store/store';

const NO_PROFILE = 'cant_get_info';

const loadMe = async (): Promise<Me | typeof NO_PROFILE> => {
  try {
    const { status, data } = await request().getMe();
    if (String(status) !== '200') return NO_PROFILE;
    store.dispatch(SetDoctorInfoReducer(data));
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
});
