import { now } from '../clock.ts';
import { type Call, refusal } from '../router.ts';
import type { Account } from './accounts.ts';

const MOST = 10;
const SPAN = 15 * 60_000;

/** When wrong ones were tried, by account and origin: nobody shuts out a colleague by trying. */
const failures = new Map<string, number[]>();

/** Whether this is the doctor's password. It has six signs at least: a script would find it. */
export const isPassword = (
  { request, session }: Call,
  account: Account,
  given: unknown,
  password = account.password,
) => {
  // Who is signed in can still take a new one while a colleague in the same hospital is trying.
  const isOwn = session?.accountId === account.id;
  const place = `${account.id} ${isOwn ? session.token : request.socket.remoteAddress}`;
  const time = now().getTime();
  const recent = (failures.get(place) ?? []).filter((failure) => failure > time - SPAN);
  if (recent.length >= MOST) throw refusal(429, { message: 'Too many tries' });
  const isRight = given === password;
  failures.set(place, isRight ? [] : [...recent, time]);
  return isRight;
};
