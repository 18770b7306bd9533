import { randomBytes } from 'node:crypto';

export type Session = { token: string; accountId: number };

const newToken = () => randomBytes(24).toString('hex');
const sessions = new Map<string, Session>();
const endListeners = new Set<(session: Session) => void>();

export const startSession = (accountId: number): Session => {
  const session = { token: newToken(), accountId };
  sessions.set(session.token, session);
  return session;
};

export const endSession = (session: Session) => {
  sessions.delete(session.token);
  for (const listener of endListeners) listener(session);
};

/** Ends the sessions of an account, as when their tokens have run out. */
export const endSessions = (accountId: number, except?: Session) => {
  for (const session of sessions.values())
    if (session.accountId === accountId && session !== except) endSession(session);
};

/** Services that hold something for a session drop it here. */
export const onSessionEnd = (listener: (session: Session) => void) => endListeners.add(listener);

const secondSessions = new Map<string, Session>();
const refreshTokens = new Map<string, Session>();

const grantAccess = (accountId: number) => {
  const session = { token: newToken(), accountId };
  secondSessions.set(session.token, session);
  return session.token;
};

/** The tokens of the second back end. They outlive the session: the app renews them once a start. */
export const grantTokens = (accountId: number) => {
  const refreshToken = newToken();
  refreshTokens.set(refreshToken, { token: refreshToken, accountId });
  return { accessToken: grantAccess(accountId), refreshToken };
};

/** A refresh token stays good: a phone that was closed may not have stored its successor. */
export const renewTokens = (refreshToken: string) => {
  const known = refreshTokens.get(refreshToken);
  return known && grantTokens(known.accountId);
};

const takeBackListeners = new Set<(accountId: number) => void>();

/** Services that give out tokens of their own take them back here. */
export const onTakeBack = (listener: (accountId: number) => void) =>
  takeBackListeners.add(listener);

/** Somebody else may have the tokens that outlive an account's sessions. */
export const takeBackTokens = (accountId: number) => {
  for (const tokens of [secondSessions, refreshTokens])
    for (const known of tokens.values())
      if (known.accountId === accountId) tokens.delete(known.token);
  for (const listener of takeBackListeners) listener(accountId);
};

/** The second back end takes the session's token as well as its own. */
export const findSession = (authorization?: string, path = '') => {
  const token = authorization?.replace(/^Bearer /, '') ?? '';
  return (
    sessions.get(token) ?? (path.startsWith('second/') ? secondSessions.get(token) : undefined)
  );
};
