import { existsSync } from 'node:fs';
import type { KeyService } from '../../src/platform/encryption/records.ts';
import { accounts } from '../doctors/accounts.ts';
import '../appModules.ts';
import { addFormerKey, hasBackup, isRegistered, keyServiceOf } from './keyService.ts';
import { memoryStorage } from './memoryStorage.ts';

const SETTINGS = '.env.development';
if (existsSync(SETTINGS)) process.loadEnvFile(SETTINGS);

export const backupPassword = process.env.EXPO_PUBLIC_BACKUP_PRIVATE_KEY ?? '';

const openPhone = async (identity: string, more: Partial<KeyService> = {}) => {
  const { EThree } = await import('../../src/platform/encryption/EThree.ts');
  const { publicKeyOf } = await import('../../src/platform/encryption/cipher.ts');
  const service = keyServiceOf(identity, () => publicKeyOf(phone.privateKey));
  const phone = await EThree.open(identity, { ...service, ...more }, memoryStorage());
  return phone;
};

type Phone = Awaited<ReturnType<typeof openPhone>>;

/** A phone that is no longer in use acts as in its time. */
const asBefore = (phone: Phone) => Object.assign(phone, { hasLocalPrivateKey: async () => true });

const openClient = async (identity: string) => {
  const client = await openPhone(identity);
  if (isRegistered(identity)) await client.restorePrivateKey(backupPassword);
  else await client.register();
  return client;
};

const clients = new Map<string, ReturnType<typeof openClient>>();

/** Whether nobody plays him so far */
export const isColleague = (identity: string) => clients.has(identity);

/** The encryption of a doctor whom nobody plays. He gets his keys when they are first needed. */
export const clientOf = (identity: string) => {
  const client = clients.get(identity) ?? openClient(identity);
  clients.set(identity, client);
  client.catch(() => clients.delete(identity));
  return client;
};

const openFormerPhone = async (identity: string) => {
  const register = async (key: string) => addFormerKey(identity, key);
  const phone = await openPhone(identity, { register });
  await phone.register();
  return asBefore(phone);
};

const formerPhones = new Map<string, ReturnType<typeof openClient>>();

const formerPhoneOf = (identity: string) => {
  const phone = formerPhones.get(identity) ?? openFormerPhone(identity);
  formerPhones.set(identity, phone);
  return phone;
};

/** They are there to be signed in by hand; their colleagues are called like lan.pham. */
const isForHand = (identity: string) =>
  accounts.some(({ id, email }) => String(id) === identity && !/\..*@/.test(email));

/**
 * What has written the texts of former days. Whoever signs in makes his key on his own phone, so his
 * old texts came from one that he no longer has.
 */
export const writerOf = (identity: string): ReturnType<typeof openClient> => {
  const former = formerPhones.get(identity);
  const isOnPhone = isForHand(identity) || isRegistered(identity);
  if (former) return former;
  if (clients.has(identity) || !isOnPhone)
    return clientOf(identity).catch((failure) => {
      if (!isRegistered(identity)) throw failure;
      // He has signed in on his own phone in this very moment.
      return writerOf(identity);
    });
  return formerPhoneOf(identity);
};

/** Whoever registers a phone has had another before: so his card never gets an older key later on. */
export const rememberFormerPhone = async (identity: string) => {
  const isDoctor = accounts.some(({ id }) => String(id) === identity);
  if (isDoctor && !clients.has(identity)) await formerPhoneOf(identity);
};

/** A colleague loses his phone and starts anew, without the old key. */
export const replacePhone = async (identity: string) => {
  formerPhones.set(identity, writerOf(identity).then(asBefore));
  const phone = await openPhone(identity);
  await phone.rotatePrivateKey();
  clients.set(identity, Promise.resolve(phone));
};

/** Before somebody looks for colleagues who have never signed in. */
export const registerColleagues = (identities: string[]) => {
  const newcomers = accounts
    .map(({ id }) => String(id))
    .filter((identity) => identities.includes(identity) && !isRegistered(identity));
  return Promise.all(newcomers.map(clientOf));
};

/** Before somebody signs in as such a colleague. It takes a moment, so not all have one from the start. */
export const backUpColleague = async (identity: string) => {
  const client = await clients.get(identity);
  if (!hasBackup(identity)) await client?.backupPrivateKey(backupPassword);
};
