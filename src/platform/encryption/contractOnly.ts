/*
 * Wraps the encryption client and the stored groups in small async calls that differ mainly in
 * what a failure does. Those built on loggedOnly log it and resolve to undefined, those on logged
 * log it and reject, and restorePrivateKey rejects without a log of its own. The decrypting calls
 * meet in one helper that needs both a group and the sender's card.
 */
import { settings } from '../../utils/settings';
import type { EThreeGroup } from './EThreeGroup';
import { findUsers } from './findUsers';
import { getGroup } from './groupOperations';
import { justEncrypt } from './justEncrypt';
import { logged, loggedOnly } from './logged';
import type { Card } from './records';
import { startedClient, storedClient } from './startedClient';

// For the contract alone: the app asks the client and the groups themselves.

const { BACKUP_PRIVATE_KEY } = settings;

// The doctor's own key
export const getMe = async () => {
  const client = storedClient();
  return client && findUsers(client.identity);
};

export const hasLocalPrivateKey = async () => storedClient()?.hasLocalPrivateKey();

export const backupPrivateKey = async (password = BACKUP_PRIVATE_KEY) => {
  // A failed backup is logged and swallowed, so awaiting this doesn't tell whether a backup
  // exists.
  await loggedOnly('Failed backing up private key', () =>
    startedClient().backupPrivateKey(password),
  );
};

export const register = async () => {
  await loggedOnly('Failed registering', async () => {
    const client = startedClient();
    await client.register();
    // Needs the key that registering has just made. Its failure doesn't reach this step, so the
    // registration still counts and is still reported.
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

/**
 * The default applies to undefined alone: a caller who wants it has to pass undefined first, then
 * the new password.
 */
export const changePassword = (oldPassword = BACKUP_PRIVATE_KEY, newPassword: string) =>
  logged('Failed changing password', () =>
    startedClient().changePassword(oldPassword, newPassword),
  );

export const resetPrivateKeyBackup = () =>
  logged('Failed resetting private key backup', () => startedClient().resetPrivateKeyBackup());

export const cleanup = () => logged('Failed cleaning up', () => startedClient().cleanup());

export const unregister = () =>
  logged('Failed unregistering', async () => {
    // A failed cleanup is passed on and ends the run here, with the identity still registered. The
    // log then has two lines, one for each label.
    await cleanup();
    await startedClient().unregister();
    console.log('Unregistered');
  });

// Texts
type MaybeGroup = EThreeGroup | null | undefined;

const decryptFrom = (ciphertext: string, group: MaybeGroup, sender?: Card) => {
  // The sender's card is as necessary as the group. A lookup that failed arrives here as undefined
  // and ends in this error.
  if (!group || !sender) throw new Error('The group or the sender is missing');
  return group.decrypt(ciphertext, sender);
};

export const justDecrypt = async (ciphertext: string, group: MaybeGroup, sender: string) => {
  // Just the case where all three are empty gives an empty text. An empty ciphertext with a sender
  // but no group goes on and fails below.
  if (!ciphertext && !group && !sender) return '';
  try {
    return await decryptFrom(ciphertext, group, await findUsers(sender));
  } catch (failure) {
    console.log(`Failed decrypting and verifying: ${failure} - ${sender}`);
    // Callers get a plain Error whose message includes the former name: "Error: The group or the
    // sender is missing". Its own name and extra fields are gone.
    throw new Error(String(failure));
  }
};

export const justDecryptWithCard = async (ciphertext: string, group: MaybeGroup, card?: Card) => {
  try {
    return await decryptFrom(ciphertext, group, card);
  } catch (failure) {
    const { name } = failure as Error;
    console.log(
      `Failed decrypting and verifying: ${failure} - ${name} - ${group} - ${card?.identity}`,
    );
    // The same failure goes on, so its name and fields survive for checks such as isMissingKey,
    // unlike in justDecrypt.
    throw failure;
  }
};

/**
 * A group that can't be fetched rejects before justEncrypt runs, so it is logged once, under the
 * label of getGroup.
 */
export const groupEncrypt = async (text: string, groupId: string) =>
  justEncrypt(text, await getGroup(groupId));

export const groupDecrypt = (ciphertext: string, groupId: string, sender: string) =>
  logged('Failed decrypting and verifyingg', async () =>
    decryptFrom(ciphertext, await getGroup(groupId), await findUsers(sender)),
  );

export const authEncrypt = (text: string, readers: Card[]) =>
  logged('Failed encrypting and signing', () => startedClient().authEncrypt(text, readers));

export const authDecrypt = (ciphertext: string, sender: Card) =>
  logged('Failed decrypting and verifying', () => startedClient().authDecrypt(ciphertext, sender));

/** Push notices carry nothing that could be decrypted. */
export const decryptNoti = async (_text?: string, _payload?: unknown) => {};
