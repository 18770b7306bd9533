import type { EThree } from './EThree';

const BACKUP_TIME = 3000;

const isNamed = (failure: unknown, name: string) => (failure as Error).name === name;

/** A phone that has just registered the same doctor may still be saving the backup. */
const restore = async (client: EThree, password: string) => {
  try {
    await client.restorePrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) throw failure;
    await new Promise((resolve) => setTimeout(resolve, BACKUP_TIME));
    await client.restorePrivateKey(password);
  }
};

const registerOrRestore = async (client: EThree, password: string) => {
  try {
    await client.register();
    await client.backupPrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'IdentityAlreadyExistsError')) throw failure;
    await restore(client, password);
  }
};

/**
 * Gives the phone the doctor's key, a new or the restored one. A client without it still serves:
 * the next start of the app may bring it.
 */
export const holdPrivateKey = async (client: EThree, password: string) => {
  const hasKey = await client.hasLocalPrivateKey();
  try {
    if (!hasKey) await registerOrRestore(client, password);
    else if (!client.hasBackup) await client.backupPrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) {
      console.log(`The private key is missing or has no backup: ${failure}`);
      return;
    }
    await client.rotatePrivateKey();
    await client.backupPrivateKey(password);
  }
};
