import { randomBytes } from 'node:crypto';
import { signToken } from '../jwt.ts';
import { onSessionEnd, type Session } from '../sessions.ts';

const LIFE = 3600;

const sessionOf = new Map<string, Session>();
const devices = new Map<string, Session>();

export const issueAccessToken = (session: Session) => {
  const grants = { identity: `BS${session.accountId}` };
  const token = signToken({ jti: randomBytes(8).toString('hex'), grants }, LIFE);
  sessionOf.set(token, session);
  setTimeout(() => sessionOf.delete(token), LIFE * 1000).unref();
  return token;
};

/** Whose a token is, as long as it and its session last. */
export const sessionOfToken = (accessToken: string) => sessionOf.get(accessToken);

/** A device rings for the account that registered it last. */
export const registerDevice = (accessToken: string, deviceToken: string) => {
  const session = sessionOf.get(accessToken);
  if (session) devices.set(deviceToken, session);
  return !!session;
};

export const removeDevice = (deviceToken: string) => devices.delete(deviceToken);

export const sessionOfDevice = (deviceToken: string) => devices.get(deviceToken);

export const hasDevice = (accountId: number) =>
  [...devices.values()].some((session) => session.accountId === accountId);

const dropSession = (table: Map<string, Session>, ended: Session) => {
  for (const [token, session] of table) if (session.token === ended.token) table.delete(token);
};

onSessionEnd((session) => {
  dropSession(sessionOf, session);
  dropSession(devices, session);
});
