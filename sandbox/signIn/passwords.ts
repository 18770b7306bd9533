import { randomUUID } from 'node:crypto';
import { HOUR, MINUTE } from '../clock.ts';
import type { Account } from '../doctors/accounts.ts';
import { Limit } from '../Limit.ts';
import { networkOf } from '../networkOf.ts';
import { type Call, refusal } from '../router.ts';
import { isOpen } from '../sessions.ts';

/** Wrong ones from one place: nobody shuts out a colleague by trying. */
const fromHere = new Limit(10, 15 * MINUTE);
/** Wrong ones from all places together where a doctor has never signed in, or from one where he has */
const inAll = new Limit(100, 24 * HOUR);
/** The same wrong one from one place: a script tries the commonest on all doctors. */
const repeated = new Limit(10, HOUR);

/** Who has signed in on a device, and with which cookie he left, by the secret in its present one */
const devices = new Map<string, Map<number, string>>();

type Asking = Pick<Call, 'request' | 'session'>;

const deviceOf = ({ request }: Asking) =>
  request.headers.cookie?.match(/\bdevice=([\w-]+)/)?.[1] ?? '';

/** The cookie by which a doctor's device is told from those that guess behind the same address. */
export const rememberDevice = (call: Asking, { id }: Account) => {
  const former = deviceOf(call);
  // A new one each time: somebody may have put the former there, to guess from elsewhere with it.
  const device = randomUUID();
  devices.set(device, new Map(devices.get(former)).set(id, device));
  devices.delete(former);
  const year = 365 * 24 * 3600;
  return { 'Set-Cookie': `device=${device}; Path=/; Max-Age=${year}; HttpOnly; SameSite=Strict` };
};

/** Where only the doctor himself is likely to be: he isn't shut out while a colleague is trying. */
const ownPlaceOf = (call: Asking, accountId: number) => {
  const { session } = call;
  // The tokens of the second back end are renewed at will, and each would bring new tries.
  if (session?.accountId === accountId && isOpen(session.id)) return session.token;
  // Not the present cookie: whoever guesses there would get new tries by signing in as himself.
  return devices.get(deviceOf(call))?.get(accountId) ?? '';
};

/** Whether this is the doctor's password. It has six signs at least: a script would find it. */
export const isPassword = (
  call: Asking,
  account: Account,
  given: unknown,
  password = account.password,
) => {
  // At either back end: one of them alone would still let him read patients.
  if (account.isLocked) return false;
  const ownPlace = ownPlaceOf(call, account.id);
  const place = ownPlace || networkOf(call.request.socket.remoteAddress);
  const here = `${account.id} ${place}`;
  const all = `${account.id} ${ownPlace}`;
  const guess = `${place} ${given}`;
  if (fromHere.isReached(here) || inAll.isReached(all) || repeated.isReached(guess))
    throw refusal(429, { message: 'Too many tries' });
  if (given === password) {
    fromHere.forget(here);
    return true;
  }
  fromHere.count(here);
  inAll.count(all);
  repeated.count(guess);
  return false;
};

/** Messages to one doctor */
const reminders = new Limit(5, HOUR);

/** Anybody may ask for it: the doctor gets a few, and whoever asks once more finds the last one still good. */
export const remindOfPassword = ({ email }: Account) => {
  if (!reminders.admit(email)) return;
  console.log(`Message to ${email}: your password is waiting in this sandbox`);
};
