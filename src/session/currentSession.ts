import { store } from '../store/store';

/** Whoever is signed in at this moment. */
export const currentSession = () => store.getState().authStackReducer?.auth_stack;

/** Tells later whether the doctor of this moment is still the one who is signed in. */
export const rememberDoctor = () => {
  const doctor = currentSession()?.userID;
  return () => currentSession()?.userID === doctor;
};

/** The bearer token at this moment, "" without a session. */
export const getToken = () => currentSession()?.jwtToken ?? '';

/** The REST root at this moment. */
export const getBaseUrl = () => store.getState().APIReducer?.baseURL ?? '';

/** The development servers are told by their name. */
export const isDevelopment = () => getBaseUrl().includes('dev');
