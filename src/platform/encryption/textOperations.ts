import type { EThreeGroup } from './EThreeGroup';
import { getGroup } from './groupOperations';
import { findUsers } from './keyOperations';
import { logged } from './logged';
import type { Card } from './records';
import { startedClient } from './startedClient';

type MaybeGroup = EThreeGroup | null | undefined;

const encryptFor = (text: string, group: MaybeGroup) => {
  if (!group) throw new Error('The group is missing');
  return group.encrypt(text);
};

const decryptFrom = (ciphertext: string, group: MaybeGroup, sender?: Card) => {
  if (!group || !sender) throw new Error('The group or the sender is missing');
  return group.decrypt(ciphertext, sender);
};

export const justEncrypt = (text: string, group: MaybeGroup) =>
  logged('Failed encrypting and signing', () => encryptFor(text, group));

export const justDecrypt = async (ciphertext: string, group: MaybeGroup, sender: string) => {
  if (!ciphertext && !group && !sender) return '';
  try {
    return await decryptFrom(ciphertext, group, await findUsers(sender));
  } catch (failure) {
    console.log(`Failed decrypting and verifying: ${failure} - ${sender}`);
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
    throw failure;
  }
};

export const groupEncrypt = (text: string, groupId: string) =>
  logged('Failed encrypting and signing', async () => encryptFor(text, await getGroup(groupId)));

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
