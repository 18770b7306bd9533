import { existsSync } from 'node:fs';
import { accounts } from '../doctors/accounts.ts';
import '../appModules.ts';
import { addFormerKey, hasBackup, isRegistered, keyServiceOf } from './keyService.ts';
import { memoryStorage } from './memoryStorage.ts';

const SETTINGS = '.env.development';
if (existsSync(SETTINGS)) process.loadEnvFile(SETTINGS);

export const backupPassword = process.env.EXPO_PUBLIC_BACKUP_PRIVATE_KEY ?? '';

const openPhone = async (identity: string, service = keyServiceOf(identity)) => {
  const { EThree } = await import('../../src/platform/encryption/EThree.ts');
  return EThree.open(identity, service, memoryStorage());
};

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
  const phone = await openPhone(identity, { ...keyServiceOf(identity), register });
  await phone.register();
  return phone;
};

const formerPhones = new Map<string, ReturnType<typeof openClient>>();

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
  const phone = openFormerPhone(identity);
  formerPhones.set(identity, phone);
  return phone;
};

/** A colleague loses his phone and starts anew, without the old key. */
export const replacePhone = async (identity: string) => {
  formerPhones.set(identity, writerOf(identity));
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
