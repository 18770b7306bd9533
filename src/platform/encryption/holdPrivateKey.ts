import { wait } from '../../utils/wait';
import type { EThree } from './EThree';

const BACKUP_TIME = 3000;

const isNamed = (failure: unknown, name: string) => (failure as Error).name === name;

/** A phone that has just registered the same doctor may still be saving the backup. */
const restore = async (client: EThree, password: string) => {
  try {
    await client.restorePrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) throw failure;
    await wait(BACKUP_TIME);
    await client.restorePrivateKey(password);
  }
};

/** Nobody has the key of a doctor who has lost his phone before there was a backup. */
const restoreOrReplace = async (client: EThree, password: string) => {
  try {
    await restore(client, password);
  } catch (failure) {
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) throw failure;
    await client.rotatePrivateKey();
  }
};

const registerOrRestore = async (client: EThree, password: string) => {
  try {
    await client.register();
  } catch (failure) {
    if (!isNamed(failure, 'IdentityAlreadyExistsError')) throw failure;
    await restoreOrReplace(client, password);
  }
};

/**
 * Gives the phone the doctor's key, a new or the restored one, and fails without it: nothing could
 * be read or written. A backup that can't be made now is made at the next start.
 */
export const holdPrivateKey = async (client: EThree, password: string) => {
  if (!(await client.hasLocalPrivateKey())) await registerOrRestore(client, password);
  if (client.hasBackup) return;
  await client
    .backupPrivateKey(password)
    .catch((failure) => console.log(`The private key has no backup: ${failure}`));
};
