import { store } from './store';

/** The bearer token at this moment, "" without a session. */
export const getToken = () => store.getState().authStackReducer?.auth_stack?.jwtToken ?? '';

/** The REST root at this moment. */
export const getBaseUrl = () => store.getState().APIReducer?.baseURL ?? '';
