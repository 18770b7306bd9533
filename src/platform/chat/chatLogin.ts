import { taskQueue } from '../../utils/taskQueue';
import { tokenClaims } from '../../utils/tokenClaims';
import { secretStorage } from '../secrets/secretStorage';
import type { ChatDoctor, ChatLoginConfig } from './records';

const KEY = '@stream-rn-sampleapp-login-config';

const inTurn = taskQueue();

export const rememberedLogin = async (): Promise<ChatLoginConfig | null> => {
  const text = await secretStorage.getItem(KEY);
  return text ? JSON.parse(text) : null;
};

/** Remembers a login, or forgets it. In order, so that a sign-out has the last word. */
export const rememberLogin = (login?: ChatLoginConfig) =>
  inTurn(() =>
    login ? secretStorage.setItem(KEY, JSON.stringify(login)) : secretStorage.removeItem(KEY),
  );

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
