import AsyncStorage from '@react-native-async-storage/async-storage';
import { RNTwilioPhone } from '../platform/calls/RNTwilioPhone';
import { chatConnection } from '../platform/chat/chatConnection';
import { PhoneKeys } from '../platform/encryption/PhoneKeys';
import { SendbirdAPI } from '../platform/hospitalChat/SendbirdAPI';
import { TwilioService } from '../platform/olderChat/TwilioService';
import { fcmService } from '../platform/push/fcmService';
import { localNotificationService } from '../platform/push/localNotificationService';
import { secretStorage } from '../platform/secrets/secretStorage';
import { Constant } from '../utils/Constant';
import { queryClient } from '../utils/queryClient';
import { settings } from '../utils/settings';
import { AppUserStore } from './AppUserStore';
import {
  clearDoctorInfoReducer,
  SetAMPKeyAction,
  SetAwsAction,
  SetBaseURLAction,
  SetCCConfigAction,
  SetConversationCache,
  SetEchoAction,
  SetWebUrlAction,
  SetWorkspaceAction,
  setAuthStack,
  setAwsToken,
  setEcomSupplier,
  setEthreeAction,
  setEthreeCurrentGroupAction,
  setEthreeTokenAction,
  setSendBirdToken,
} from './actions';
import type { Session } from './records';
import { store } from './store';

const PATIENCE = 5000;
const WORKSPACE_DELAY = 1000;

/** A service that fails, or doesn't answer, must not keep the doctor signed in. */
const attempt = async (step: string, run: () => unknown) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise((_, reject) => {
    timer = setTimeout(() => reject(new Error('no answer')), PATIENCE);
  });
  try {
    await Promise.race([run(), patience]);
  } catch (failure) {
    console.warn(`Sign-out, ${step}:`, (failure as Error | undefined)?.message);
  }
  clearTimeout(timer);
};

/** While the session is still good: some services ask for it. */
const leaveServices = async ({ userID }: Session) => {
  await Promise.all([
    attempt('web chat', () => SendbirdAPI.deleteToken(userID)),
    attempt('chat', chatConnection.logout),
    attempt('calls', RNTwilioPhone.unregister),
    attempt('conversations', TwilioService.clientShutdown),
  ]);
  // The services above have needed the token.
  await attempt('push messages', () => {
    fcmService.unRegister();
    localNotificationService.unregister();
    return fcmService.deleteToken();
  });
};

/** The screens that close now still show the workspace. Another doctor may have chosen his by then. */
const clearWorkspaceLater = () => {
  const { WorkspaceReducer } = store.getState();
  setTimeout(() => {
    const isUntouched = store.getState().WorkspaceReducer === WorkspaceReducer;
    if (isUntouched) store.dispatch(SetWorkspaceAction(null));
  }, WORKSPACE_DELAY);
};

/** A screen that is still open asks anew: an answer that it waits for would never reach it. */
const emptyQueryCache = () => {
  queryClient.getMutationCache().clear();
  queryClient.removeQueries({ type: 'inactive' });
  queryClient.resetQueries();
};

/** In one go, so that no screen is drawn with half of it. */
const forgetDoctor = () => {
  const { production } = settings;
  for (const action of [
    SetAMPKeyAction(production.AMPKey),
    SetBaseURLAction(production.baseURL),
    SetEchoAction(production.echoURL),
    SetWebUrlAction(production.webURL),
    SetAwsAction(production.awsURL),
    SetCCConfigAction(production.CCconfig),
    clearDoctorInfoReducer(),
    setAuthStack(null),
    setAwsToken(null),
    setEcomSupplier(null),
    SetConversationCache([]),
    setSendBirdToken(),
    setEthreeAction(null),
    setEthreeTokenAction(null),
    setEthreeCurrentGroupAction({}),
  ])
    store.dispatch(action);
  AppUserStore.clear();
  emptyQueryCache();
  clearWorkspaceLater();
};

const forgetChoices = () =>
  Promise.all([
    AsyncStorage.removeItem('selectedItemsCR'),
    AsyncStorage.setItem('isBVQ', '0'),
    AsyncStorage.setItem(Constant.MARKETPLACE_CART, ''),
  ]);

/** The phone also holds them when the encryption has not started since the app did. */
const forgetKeys = async ({ userID }: Session, held?: PhoneKeys) => {
  const keys = held ?? (await PhoneKeys.open(secretStorage, String(userID)));
  await keys.clear();
};

const cleanUp = async () => {
  const { auth_stack } = store.getState().authStackReducer;
  if (auth_stack) await leaveServices(auth_stack);
  await attempt('storage', forgetChoices);
  const { ethree } = store.getState().EThreeReducer;
  forgetDoctor();
  // From here on, an encryption that is still starting takes its keys away itself.
  if (auth_stack) await attempt('keys', () => forgetKeys(auth_stack, ethree?.keys));
};

let running: Promise<void> | undefined;

/**
 * Ends the session, whatever fails on the way. Asked again meanwhile, it is the same end: a second
 * one could hit a doctor who has just signed in.
 */
export const endSession = () => {
  running ??= cleanUp().finally(() => {
    running = undefined;
  });
  return running;
};

/** The doctor leaves by himself. */
export const signOut = (): Promise<void> => {
  $amp.logEvent('Sign Out', { Screen: 'User' });
  return endSession();
};
