import { wait } from '../../utils/wait';
import type { EThree } from './EThree';

const BACKUP_TIME = 3000;

const isNamed = (failure: unknown, name: string) => (failure as Error).name === name;

/**
 * If there is no backup yet, waits a moment: another phone may just have registered the doctor and
 * be saving it.
 */
const restore = async (client: EThree, password: string) => {
  try {
    await client.restorePrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) throw failure;
    await wait(BACKUP_TIME);
    await client.restorePrivateKey(password);
  }
};

/**
 * Without any backup the old key is lost, for example with the doctor's phone, so he gets a new
 * one.
 */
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
 * Makes sure that this phone has the doctor's private key: it registers a new one or restores the
 * backup. Rejects if neither works, since he could then neither read nor write. A backup that fails
 * is tried again at the next start of the app.
 */
export const holdPrivateKey = async (client: EThree, password: string) => {
  if (!(await client.hasLocalPrivateKey())) await registerOrRestore(client, password);
  if (client.hasBackup) return;
  await client
    .backupPrivateKey(password)
    .catch((failure) => console.log(`The private key has no backup: ${failure}`));
};
