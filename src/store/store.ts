import { configureStore, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { AppState } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  getStoredState,
  type PersistedState,
  type PersistorOptions,
  persistReducer,
  persistStore,
  purgeStoredState,
} from 'redux-persist';
import { withNumbers } from '../api/tidyFields';
import { secretStorage } from '../platform/secrets/secretStorage';
import { tabWorkspace } from '../platform/tabs/tabWorkspace';
import { Constant } from '../utils/Constant';
import { settings } from '../utils/settings';
import { type RootState, rootReducer } from './rootReducer';

const tokenIn = (record: string | null): string | undefined =>
  record ? JSON.parse(JSON.parse(record).authStackReducer).auth_stack?.jwtToken : undefined;

let ownToken: string | undefined;

/**
 * All tabs of a browser share the record, and a hidden one writes late: once signed out, it replaces no
 * session but its own.
 */
const sharedStorage = {
  ...secretStorage,
  async setItem(key: string, record: string) {
    const token = tokenIn(record);
    if (token) ownToken = token;
    const replaced = token ? undefined : tokenIn(await secretStorage.getItem(key));
    if (!replaced || replaced === ownToken) await secretStorage.setItem(key, record);
  },
};

/** The record holds tokens, so it lies encrypted on the phone. */
export const persistConfig = {
  key: 'primary',
  storage: sharedStorage,
  version: Constant.DATA_VERSION,
  // A phone that takes long to read it must not sign the doctor out.
  timeout: 0,
  whitelist: [
    'APIReducer',
    'FCMTokenReducer',
    'authStackReducer',
    'WebUrlReducer',
    'CCConfigReducer',
    'WorkspaceReducer',
    // It decides which tabs there are, also without a network.
    'DoctorInfoReducer',
  ] satisfies (keyof RootState)[],
};

type StoredState = RootState & PersistedState;

/**
 * The storage only tells on which servers a session is. Their addresses are this build's: it may have
 * moved to others, and somebody who had the phone or laptop before could have chosen those that get the
 * next doctor's password.
 */
const withOwnServers = (stored: StoredState): StoredState => {
  if (!stored?.APIReducer) return stored;
  const { production, development } = settings;
  const isSignedIn = !!stored.authStackReducer.auth_stack;
  const isDevelopment = isSignedIn && stored.APIReducer.baseURL === development.baseURL;
  const { baseURL, echoURL, AMPKey } = isDevelopment ? development : production;
  return { ...stored, APIReducer: { ...stored.APIReducer, baseURL, echoURL, AMPKey } };
};

const readSlices = async () =>
  withOwnServers(withNumbers((await getStoredState(persistConfig)) as StoredState));

/**
 * Until an iPhone is first unlocked after its start, it lets no app read its files, but a call may
 * start the app. Whoever can't be read then is still signed in.
 */
const readOnceOpened = () =>
  new Promise<void>((resolve) => {
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      watch.remove();
      resolve();
    });
  }).then(readSlices);

/** All tabs of a browser share what is stored, but each stays in its own workspace. */
export const readStoredState = async () => {
  const stored = await readSlices().catch((failure) =>
    AppState.currentState === 'background' ? readOnceOpened() : Promise.reject(failure),
  );
  const doctor = stored?.authStackReducer.auth_stack?.userID;
  const own = doctor && tabWorkspace.of<RootState['WorkspaceReducer']>(doctor);
  if (!own || own.wsID === stored.WorkspaceReducer.wsID) return stored;
  // The stored shop is that of the other workspace; its own one is looked up anew.
  const authStackReducer = { ...stored.authStackReducer, ecom_supplier: null };
  return { ...stored, authStackReducer, WorkspaceReducer: own };
};

/** The workers register here, see `workers.ts`. */
export const listeners = createListenerMiddleware<RootState>();

export const store = configureStore({
  reducer: persistReducer<RootState>(
    { ...persistConfig, getStoredState: readStoredState },
    rootReducer,
  ),
  middleware: () => new Tuple(listeners.middleware),
});

/** Started by `index.ts` once the workers listen: `persist()` reads the stored slices back. */
export const persistor = persistStore(store, { manualPersist: true } as PersistorOptions);

/** What is still being written would bring the record back. */
export const removeStoredState = async () => {
  if (persistor.getState().bootstrapped) await persistor.flush();
  await purgeStoredState(persistConfig);
};

export type AppDispatch = typeof store.dispatch;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
