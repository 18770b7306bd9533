import { createHmac, randomBytes } from 'node:crypto';
import { now } from './clock.ts';

export type Claims = { exp: number } & Record<string, unknown>;

const secret = randomBytes(32);

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const signatureOf = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

/** A JWT that lasts for so many seconds. */
export const signToken = (claims: object, life: number) => {
  const exp = Math.floor(now().getTime() / 1000) + life;
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, exp })}`;
  return `${text}.${signatureOf(text)}`;
};

/** What a token of ours says, also when it has expired. */
export const readToken = (token = ''): Claims | undefined => {
  const [head, payload = '', signature] = token.split('.');
  if (signature !== signatureOf(`${head}.${payload}`)) return undefined;
  return JSON.parse(Buffer.from(payload, 'base64url').toString());
};

export const hasExpired = ({ exp }: Claims) => now().getTime() >= exp * 1000;
