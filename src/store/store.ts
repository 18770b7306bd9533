import { configureStore, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import {
  type PersistorOptions,
  persistReducer,
  persistStore,
  purgeStoredState,
} from 'redux-persist';
import { secretStorage } from '../platform/secrets/secretStorage';
import { Constant } from '../utils/Constant';
import { type RootState, rootReducer } from './rootReducer';

/** The record holds tokens, so it lies encrypted on the phone. */
export const persistConfig = {
  key: 'primary',
  storage: secretStorage,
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

/** The workers register here, see `workers.ts`. */
export const listeners = createListenerMiddleware<RootState>();

export const store = configureStore({
  reducer: persistReducer<RootState>(persistConfig, rootReducer),
  middleware: () => new Tuple(listeners.middleware),
});

/** Started by the app root once the workers listen: `persist()` reads the stored slices back. */
export const persistor = persistStore(store, { manualPersist: true } as PersistorOptions);

/** What is still being written would bring the record back. */
export const removeStoredState = async () => {
  if (persistor.getState().bootstrapped) await persistor.flush();
  await purgeStoredState(persistConfig);
};

export type AppDispatch = typeof store.dispatch;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
