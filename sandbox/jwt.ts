import { createHmac, randomBytes } from 'node:crypto';
import { now } from './clock.ts';
import { isOpen, onTakeBack, type Session } from './sessions.ts';

export type Claims = { exp: number } & Record<string, unknown>;

const secret = randomBytes(32);

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const signatureOf = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

let latest = 0;
/** The latest token that an account has lost, and with it all earlier ones */
const lost = new Map<string, number>();

onTakeBack((accountId) => lost.set(String(accountId), latest));

/** A JWT that lasts for so many seconds, but no longer than the session that it is given out in. */
export const signToken = (claims: object, life: number, session?: Session) => {
  latest += 1;
  const exp = Math.floor(now().getTime() / 1000) + life;
  const payload = encode({ ...claims, exp, number: latest, session: session?.id });
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${payload}`;
  return `${text}.${signatureOf(text)}`;
};

/** What a token of ours says, also when it has expired. */
export const readToken = (token = ''): Claims | undefined => {
  const [head, payload = '', signature] = token.split('.');
  if (signature !== signatureOf(`${head}.${payload}`)) return undefined;
  return JSON.parse(Buffer.from(payload, 'base64url').toString());
};

export const hasExpired = ({ exp, number, session, user_id, identity = user_id }: Claims) =>
  now().getTime() >= exp * 1000 ||
  (session !== undefined && !isOpen(session)) ||
  Number(number) <= (lost.get(String(identity)) ?? 0);
