import { findUsers } from './findUsers';
import { logged, loggedOnly } from './logged';
import { startedClient, storedClient } from './startedClient';

/** The group as this phone holds it. */
export const getGroup = (groupId: string) =>
  logged('Failed getting group', () => startedClient().getGroup(groupId));

export const loadGroup = async (groupId: string, initiator: string) => {
  const client = storedClient();
  return loggedOnly('Failed loading group data', async () => {
    const known = client?.knownCardOf(initiator);
    try {
      if (known) return await client?.loadGroup(groupId, known);
    } catch (failure) {
      if ((failure as Error).name === 'GroupNotFoundError') throw failure;
    }
    // The owner may have a new public key.
    const card = await findUsers(initiator);
    return card && client?.loadGroup(groupId, card);
  });
};

type Taken = Error & { initiator?: string };

export const createGroup = async (
  groupId: string,
  participants: string[],
  /** Former members, who may already have created the group */
  others: string | readonly string[] = [],
) => {
  const cards = await findUsers(participants);
  const client = storedClient();
  if (!client) return undefined;
  if (!cards) {
    console.log(`Created group failed, owner not found  ${groupId}`);
    return undefined;
  }
  return logged('Failed creating group', async () => {
    try {
      // Also for those with another key than before: the doctor is told when the channel opens.
      const group = await client.createGroup(groupId, cards);
      console.log(`Created group: ${groupId}`);
      return group;
    } catch (failure) {
      const { name, initiator = '' } = failure as Taken;
      if (name !== 'GroupTicketAlreadyExistsError') throw failure;
      const held = await client.getGroup(groupId);
      if (held && !held.isShutOut) return held;
      // Who has left can't replace the keys that this phone has.
      const isFormer = !held && [others].flat().includes(initiator);
      const former = isFormer && (await findUsers([initiator]));
      return loggedOnly('Failed loading group data', () =>
        client.loadGroup(groupId, { ...cards, ...former }),
      );
    }
  });
};

/**
 * The encryption group of a channel: the phone's copy, else the one on the server, else a new one.
 * Only groups created by present or former members are accepted: anybody else could make one in
 * order to read along.
 */
export const initAndLoadGroup = async (
  groupId: string | undefined,
  ownerId: string | undefined,
  participants: object = {},
  formerMembers?: readonly string[],
) => {
  if (!groupId) return undefined;
  const held = await getGroup(groupId);
  if (held && !held.isShutOut) return held;
  const identities = Object.keys(participants);
  const loaded = ownerId && identities.length > 0 && (await loadGroup(groupId, ownerId));
  // With the keys of former days, old texts stay readable.
  return loaded || (await createGroup(groupId, identities, formerMembers)) || (held ?? undefined);
};

export const deleteGroup = (groupId: string) =>
  logged('Failed deleting group', async () => {
    await startedClient().deleteGroup(groupId);
    console.log(`Deleted group: ${groupId}`);
  });
