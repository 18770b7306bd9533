import { randomBytes } from 'node:crypto';

export type Session = { id: number; token: string; accountId: number };

let lastId = 0;

const newSession = (accountId: number): Session => {
  lastId += 1;
  return { id: lastId, token: randomBytes(24).toString('hex'), accountId };
};

const sessions = new Map<string, Session>();
const endListeners = new Set<(session: Session) => void>();

export const startSession = (accountId: number): Session => {
  const session = newSession(accountId);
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

/** By its `id`, which isn't secret */
export const isOpen = (id: unknown) => [...sessions.values()].some((session) => session.id === id);

export const onSessionEnd = (listener: (session: Session) => void) => endListeners.add(listener);

const signOutListeners = new Set<(accountId: number) => void>();

/** Whoever has stolen the session goes, too. One that has only run out lets the doctor finish his visit. */
export const onSignOut = (listener: (accountId: number) => void) => signOutListeners.add(listener);

export const signOut = (session: Session) => {
  endSession(session);
  for (const listener of signOutListeners) listener(session.accountId);
};

/** `first`: the session at the first back end */
type SecondSession = Session & { first?: Session };

const secondSessions = new Map<string, SecondSession>();
const refreshTokens = new Map<string, SecondSession>();

/** The app signs in here just after it has done so at the first back end. */
const latestOf = (accountId: number) =>
  [...sessions.values()].findLast((session) => session.accountId === accountId);

/** The tokens of the second back end. They are good as long as the session at the first one. */
export const grantTokens = (accountId: number, first = latestOf(accountId)) => {
  const [access, refresh] = [newSession(accountId), newSession(accountId)];
  secondSessions.set(access.token, { ...access, first });
  refreshTokens.set(refresh.token, { ...refresh, first });
  return { accessToken: access.token, refreshToken: refresh.token };
};

/** A refresh token stays good: a phone that was closed may not have stored its successor. */
export const renewTokens = (refreshToken: string) => {
  const known = refreshTokens.get(refreshToken);
  return known && grantTokens(known.accountId, known.first);
};

const dropSecond = (isLost: (session: SecondSession) => boolean) => {
  for (const tokens of [secondSessions, refreshTokens])
    for (const known of tokens.values()) if (isLost(known)) tokens.delete(known.token);
};

onSessionEnd((session) => dropSecond(({ first }) => first === session));

const takeBackListeners = new Set<(accountId: number) => void>();

export const onTakeBack = (listener: (accountId: number) => void) =>
  takeBackListeners.add(listener);

/** Somebody else may have the tokens that outlive an account's sessions. */
export const takeBackTokens = (accountId: number) => {
  dropSecond((known) => known.accountId === accountId);
  for (const listener of takeBackListeners) listener(accountId);
};

/**
 * What a service gives out in sessions, by token or key: each ends with its session. If it `isTakenBack`,
 * a new password ends it in the session that stays, too, and the app has to ask for another.
 */
export const givenInSessions = <Given extends { session?: Session }>({
  isTakenBack = false,
} = {}) => {
  const given = new Map<string, Given>();
  const drop = (isLost: (session?: Session) => boolean) => {
    for (const [key, { session }] of given) if (isLost(session)) given.delete(key);
  };
  onSessionEnd((ended) => drop((session) => session === ended));
  if (isTakenBack) onTakeBack((account) => drop((session) => session?.accountId === account));
  return given;
};

/** The second back end takes the session's token as well as its own. */
export const findSession = (authorization?: string, path = '') => {
  const token = authorization?.replace(/^Bearer /, '') ?? '';
  return (
    sessions.get(token) ?? (path.startsWith('second/') ? secondSessions.get(token) : undefined)
  );
};
