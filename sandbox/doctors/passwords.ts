import { randomUUID } from 'node:crypto';
import { MINUTE } from '../clock.ts';
import { Limit } from '../Limit.ts';
import { type Call, refusal } from '../router.ts';
import { onTakeBack } from '../sessions.ts';
import type { Account } from './accounts.ts';

/** Wrong ones from one place: nobody shuts out a colleague by trying. */
const fromHere = new Limit(10, 15 * MINUTE);
/** Wrong ones for an account from all places where its doctor has never signed in */
const fromAnywhere = new Limit(100, 24 * 60 * MINUTE);

/** Whose passwords a device has known, by the secret in its cookie */
const devices = new Map<string, Set<number>>();

const deviceOf = ({ request }: Pick<Call, 'request'>) =>
  request.headers.cookie?.match(/\bdevice=([\w-]+)/)?.[1] ?? '';

/** The cookie by which a doctor's device is told from those that guess behind the same address. */
export const rememberDevice = (call: Call, { id }: Account) => {
  const former = deviceOf(call);
  // A new one each time: somebody may have put the former there, to guess from elsewhere with it.
  const device = randomUUID();
  devices.set(device, new Set(devices.get(former)).add(id));
  devices.delete(former);
  const year = 365 * 24 * 3600;
  return { 'Set-Cookie': `device=${device}; Path=/; Max-Age=${year}; HttpOnly; SameSite=Strict` };
};

onTakeBack((accountId) => {
  for (const known of devices.values()) known.delete(accountId);
});

/** Whether this is the doctor's password. It has six signs at least: a script would find it. */
export const isPassword = (
  call: Pick<Call, 'request' | 'session'>,
  { id, password: own }: Account,
  given: unknown,
  password = own,
) => {
  const { request, session } = call;
  const device = deviceOf(call);
  // Who is signed in can still take a new one while a colleague in the same hospital is trying.
  const ownPlace =
    session?.accountId === id ? session.token : devices.get(device)?.has(id) && device;
  const place = `${id} ${ownPlace || request.socket.remoteAddress}`;
  const everywhere = String(id);
  if (fromHere.isReached(place) || (!ownPlace && fromAnywhere.isReached(everywhere)))
    throw refusal(429, { message: 'Too many tries' });
  const isRight = given === password;
  if (isRight) fromHere.forget(place);
  else {
    fromHere.count(place);
    if (!ownPlace) fromAnywhere.count(everywhere);
  }
  return isRight;
};
