import { randomBytes } from 'node:crypto';

export type Session = { token: string; accountId: number };

const sessions = new Map<string, Session>();
const endListeners = new Set<(session: Session) => void>();

export const startSession = (accountId: number): Session => {
  const session = { token: randomBytes(24).toString('hex'), accountId };
  sessions.set(session.token, session);
  return session;
};

export const findSession = (token?: string) => sessions.get(token?.replace(/^Bearer /, '') ?? '');

/** Ends all sessions of an account, as when its token has run out. */
export const endSessions = (accountId: number) => {
  for (const session of sessions.values()) {
    if (session.accountId !== accountId) continue;
    sessions.delete(session.token);
    for (const listener of endListeners) listener(session);
  }
};

/** Services that hold something for a session drop it here. */
export const onSessionEnd = (listener: (session: Session) => void) => endListeners.add(listener);
