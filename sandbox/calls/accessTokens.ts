import { randomBytes } from 'node:crypto';
import { signToken } from '../jwt.ts';
import { givenInSessions, type Session } from '../sessions.ts';

const LIFE = 3600;

type Given = { session: Session };
const tokens = givenInSessions<Given>();
const devices = givenInSessions<Given>();

export const issueAccessToken = (session: Session) => {
  const grants = { identity: `BS${session.accountId}` };
  const token = signToken({ jti: randomBytes(8).toString('hex'), grants }, LIFE);
  tokens.set(token, { session });
  setTimeout(() => tokens.delete(token), LIFE * 1000).unref();
  return token;
};

/** Whose a token is, as long as it and its session last. */
export const sessionOfToken = (accessToken: string) => tokens.get(accessToken)?.session;

/** A device rings for the account that registered it last. */
export const registerDevice = (accessToken: string, deviceToken: string) => {
  const given = tokens.get(accessToken);
  if (given) devices.set(deviceToken, given);
  return !!given;
};

export const removeDevice = (deviceToken: string) => devices.delete(deviceToken);

export const sessionOfDevice = (deviceToken: string) => devices.get(deviceToken)?.session;

export const hasDevice = (accountId: number) =>
  [...devices.values()].some(({ session }) => session.accountId === accountId);
