/*
 * Looks up cards and manages the doctor's own key through the encryption client. Lookups,
 * registering and backups log a failure and resolve to undefined, while rotating, changing the
 * password, resetting the backup and unregistering log it and reject.
 */
import { settings } from '../../utils/settings';
import { logged, loggedOnly } from './logged';
import type { Card, Cards } from './records';
import { startedClient, storedClient } from './startedClient';

const { BACKUP_PRIVATE_KEY } = settings;

/** The card of one person, or the cards of several by their identity. */
export function findUsers(identity: string): Promise<Card | undefined>;
export function findUsers(identities: string[]): Promise<Cards | undefined>;
export async function findUsers(identities: string | string[]) {
  const client = storedClient();
  // Undefined can mean two things: without a client nothing is asked or logged, while a failed
  // lookup leaves a line in the log.
  return loggedOnly(`Failed looking up ${identities}'s cards with public keys`, () =>
    client?.findUsers(identities),
  );
}

export const getMe = async () => {
  const client = storedClient();
  return client && findUsers(client.identity);
};

export const hasLocalPrivateKey = async () => storedClient()?.hasLocalPrivateKey();

export const backupPrivateKey = async (password = BACKUP_PRIVATE_KEY) => {
  await loggedOnly('Failed backing up private key', () =>
    startedClient().backupPrivateKey(password),
  );
};

export const register = async () => {
  await loggedOnly('Failed registering', async () => {
    const client = startedClient();
    await client.register();
    // Comes after registering, since it saves the key made there. It swallows its own failure, so
    // the message below tells of the registration, not of a backup.
    await backupPrivateKey();
    console.log(`EThree Registered: ${client.identity}`);
  });
};

export const restorePrivateKey = async (password = BACKUP_PRIVATE_KEY) =>
  startedClient().restorePrivateKey(password);

export const rotatePrivateKey = () =>
  logged('Failed rotating private key', async () => {
    const client = startedClient();
    await client.rotatePrivateKey();
    console.log(`Rotated private key instead: ${client.identity}`);
  });

export const changePassword = (oldPassword = BACKUP_PRIVATE_KEY, newPassword: string) =>
  logged('Failed changing password', () =>
    startedClient().changePassword(oldPassword, newPassword),
  );

export const resetPrivateKeyBackup = () =>
  logged('Failed resetting private key backup', () => startedClient().resetPrivateKeyBackup());

export const cleanup = () => logged('Failed cleaning up', () => startedClient().cleanup());

export const unregister = () =>
  logged('Failed unregistering', async () => {
    // Has to succeed first: its failure is passed on, so the identity stays registered.
    await cleanup();
    await startedClient().unregister();
    console.log('Unregistered');
  });
