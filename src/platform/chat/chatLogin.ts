import { tokenClaims } from '../../utils/tokenClaims';
import { secretStorage } from '../secrets/secretStorage';
import { AsyncStore } from './AsyncStore';
import type { ChatDoctor, ChatLoginConfig } from './records';

const KEY = '@stream-rn-sampleapp-login-config';

const storage = new AsyncStore(secretStorage);
let lastWrite: Promise<void> = Promise.resolve();

export const rememberedLogin = () => storage.getItem<ChatLoginConfig | null>(KEY, null);

/** Remembers a login, or forgets it. In order, so that a sign-out has the last word. */
export const rememberLogin = (login?: ChatLoginConfig) => {
  const write = () => (login ? storage.setItem(KEY, login) : storage.removeItem(KEY));
  const isWritten = lastWrite.then(write, write);
  lastWrite = isWritten;
  return isWritten;
};

const isExpired = (token: string, now: number) => {
  try {
    const { exp } = tokenClaims(token);
    return typeof exp !== 'number' || now >= exp * 1000;
  } catch {
    return true;
  }
};

/** Whether the login is this doctor's and its token still good. */
export const isUsable = (login: ChatLoginConfig, { userID }: ChatDoctor, now = Date.now()) =>
  login.userId === String(userID) && !isExpired(login.userToken, now);
