import { MINUTE, now } from '../clock.ts';
import type { Account } from '../doctors/accounts.ts';
import { refusal } from '../router.ts';

/** By account: the sign-in screen has words of its own for whoever tries more often. */
const MOST_TRIES = 10;
const wrong = new Map<number, Date[]>();

export const isPassword = (account: Account, given: unknown, password = account.password) => {
  // At either back end: one of them alone would still let him read patients.
  if (account.isLocked) return false;
  const since = +now() - 15 * MINUTE;
  const tries = (wrong.get(account.id) ?? []).filter((time) => +time > since);
  if (tries.length >= MOST_TRIES) throw refusal(429, { message: 'Too many tries' });
  wrong.set(account.id, given === password ? [] : [...tries, now()]);
  return given === password;
};
