import { existsSync } from 'node:fs';
import { accounts } from '../doctors/accounts.ts';
import '../appModules.ts';
import { hasBackup, isRegistered, keyServiceOf } from './keyService.ts';

const SETTINGS = '.env.development';
if (existsSync(SETTINGS)) process.loadEnvFile(SETTINGS);

export const backupPassword = process.env.EXPO_PUBLIC_BACKUP_PRIVATE_KEY ?? '';

const openClient = async (identity: string) => {
  const { EThree } = await import('../../src/platform/encryption/EThree.ts');
  const values = new Map<string, string>();
  const client = await EThree.open(identity, keyServiceOf(identity), {
    getItem: async (key) => values.get(key) ?? null,
    setItem: async (key, value) => void values.set(key, value),
    removeItem: async (key) => void values.delete(key),
  });
  if (isRegistered(identity)) await client.restorePrivateKey(backupPassword);
  else await client.register();
  return client;
};

const clients = new Map<string, ReturnType<typeof openClient>>();

/** The encryption of a doctor whom nobody plays. He gets his keys when they are first needed. */
export const clientOf = (identity: string) => {
  const client = clients.get(identity) ?? openClient(identity);
  clients.set(identity, client);
  client.catch(() => clients.delete(identity));
  return client;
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
