import { AppState } from 'react-native';
import { newUUID } from '../../utils/newUUID';
import { secretStorage } from '../secrets/secretStorage';
import { localNotices } from './localNotices';
import { PushLine } from './PushLine';
import { phonePushes } from './phonePushes';
import type { Arrival, PushMessage, Subscription } from './records';

const TOKEN_KEY = 'push-token';
const DELETION_KEY = 'push-token-deletion';

type Handler<Value> = (value: Value) => void;
/** A closed app may work on the message until the promise is fulfilled. */
type BackgroundHandler = (message: PushMessage) => unknown;

const messageHandlers = new Set<Handler<PushMessage>>();
const openedHandlers = new Set<Handler<PushMessage>>();
const tokenHandlers = new Set<Handler<string>>();
let backgroundHandler: BackgroundHandler | undefined;

const add = <Value>(handlers: Set<Handler<Value>>, handler: Handler<Value>): Subscription => {
  handlers.add(handler);
  return { remove: () => void handlers.delete(handler) };
};

const tell = <Value>(handlers: Set<Handler<Value>>, value: Value) => {
  for (const handler of [...handlers]) handler(value);
};

const whereTheAppIs = (): Arrival =>
  AppState.currentState === 'background' ? 'background' : 'front';

const receive = (message: PushMessage, arrival = whereTheAppIs()) => {
  if (arrival === 'opened') tell(openedHandlers, message);
  else if (arrival === 'front') tell(messageHandlers, message);
  else if (message.notification) localNotices.showPush(message);
  else return backgroundHandler?.(message);
};

const line = new PushLine(receive);

let pendingToken: Promise<string> | undefined;
let lastWork: Promise<unknown> = Promise.resolve();

/** So that a token asked for right after a deletion is a new one. */
const inTurn = <Value>(work: () => Promise<Value>) => {
  const result = lastWork.then(work, work);
  lastWork = result;
  return result;
};

/** By which this device is known now */
let token: string | undefined;

const takeToken = async (newToken: string) => {
  token = newToken;
  // Without room to remember it, it is good until the app ends.
  await secretStorage.setItem(TOKEN_KEY, newToken).catch(() => {});
  line.setToken(newToken);
  tell(tokenHandlers, newToken);
  return newToken;
};

const loadToken = async () => {
  const stored = await secretStorage.getItem(TOKEN_KEY);
  if (!stored) return takeToken((await phonePushes.getToken()) ?? newUUID());
  token = stored;
  line.setToken(stored);
  // It serves until the phone has answered, whose service may have exchanged it since.
  phonePushes.getToken().catch(() => {});
  return stored;
};

/** Android has a new one after each sign-out, too, by which nobody may be registered. */
const hearToken = (newToken: string) =>
  void inTurn(async () => {
    if (!pendingToken || !token || token === newToken) return;
    pendingToken = takeToken(newToken);
    await pendingToken;
  });

const removeToken = async () => {
  token = undefined;
  line.setToken();
  await secretStorage.setItem(DELETION_KEY, 'begun');
  await secretStorage.removeItem(TOKEN_KEY);
  await phonePushes.deleteToken();
  await secretStorage.removeItem(DELETION_KEY);
};

/** Push messages to this device: over a socket, or from the phone's own service where it has one. */
export const pushClient = {
  hasPermission: localNotices.hasPermission,
  requestPermission: localNotices.requestPermission,

  /** Where messages come from while somebody is signed in; nothing otherwise. */
  setServer: (address?: string) => line.setServer(address),

  /**
   * The same until it is deleted, or the phone has another one and `onTokenRefresh` tells it. Calls
   * and chats need one also where notices are refused.
   */
  getToken() {
    pendingToken ??= inTurn(loadToken).catch((failure) => {
      pendingToken = undefined;
      throw failure;
    });
    return pendingToken;
  },
  /** For services that send to iPhones directly */
  async getOwnToken() {
    const token = await pushClient.getToken();
    return (await phonePushes.getApnsToken()) ?? token;
  },
  /** Another browser tab has stored a new one. */
  readAgain() {
    pendingToken = undefined;
  },
  /** No other operation makes a new token, or a sign-out would register the phone again. */
  deleteToken() {
    pendingToken = undefined;
    return inTurn(removeToken);
  },
  /** For a deletion that has failed: Android's service must hear of it. */
  async finishDeletion() {
    if (!(await secretStorage.getItem(DELETION_KEY))) return;
    const isInUse = !!pendingToken;
    await pushClient.deleteToken();
    if (isInUse) await pushClient.getToken();
  },
  onTokenRefresh: (handler: Handler<string>) => add(tokenHandlers, handler),

  /** While the app is in front. */
  onMessage: (handler: Handler<PushMessage>) => add(messageHandlers, handler),
  /** For messages that nobody sees */
  setBackgroundHandler(handler: BackgroundHandler) {
    if (!backgroundHandler) {
      phonePushes.listen(receive);
      phonePushes.onToken(hearToken);
    }
    backgroundHandler = handler;
  },
  /** Tapped while the app was in the background. */
  onOpened(handler: Handler<PushMessage>): Subscription {
    const subscriptions = [add(openedHandlers, handler), localNotices.onPushTap(handler)];
    return {
      remove() {
        for (const subscription of subscriptions) subscription.remove();
      },
    };
  },
  /** The message whose tap has started the app. */
  getInitialMessage: async () => (await localNotices.takeStartingPush()) ?? line.startingMessage,
};
