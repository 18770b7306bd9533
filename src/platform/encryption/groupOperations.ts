import { findUsers } from './keyOperations';
import { logged, loggedOnly } from './logged';
import { startedClient, storedClient } from './startedClient';
import { withoutReplaced } from './withoutReplaced';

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
    // He may have a new key.
    const card = await findUsers(initiator);
    return card && client?.loadGroup(groupId, card);
  });
};

type Taken = Error & { initiator?: string };

export const createGroup = async (
  groupId: string,
  participants: string[],
  /** Who else may have made it already, as he was a member */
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
      const { [client.identity]: own } = cards;
      const members = { ...withoutReplaced(cards), ...(own && { [own.identity]: own }) };
      const group = await client.createGroup(groupId, members);
      console.log(`Created group: ${groupId}`);
      return group;
    } catch (failure) {
      const { name, initiator = '' } = failure as Taken;
      if (name !== 'GroupTicketAlreadyExistsError') throw failure;
      const held = await client.getGroup(groupId);
      if (held) return held;
      const former = [others].flat().includes(initiator) && (await findUsers([initiator]));
      return loggedOnly('Failed loading group data', () =>
        client.loadGroup(groupId, { ...cards, ...former }),
      );
    }
  });
};

/**
 * The group of a channel: the phone's copy, or the one that is there already, or a new one. Keys from
 * anybody else than present or former members would be a trap.
 */
export const initAndLoadGroup = async (
  groupId: string | undefined,
  ownerId: string | undefined,
  participants: object = {},
  formerMembers?: readonly string[],
) => {
  if (!groupId) return undefined;
  const held = await getGroup(groupId);
  if (held) return held;
  const identities = Object.keys(participants);
  const loaded = ownerId && identities.length > 0 && (await loadGroup(groupId, ownerId));
  return loaded || createGroup(groupId, identities, formerMembers);
};

export const deleteGroup = (groupId: string) =>
  logged('Failed deleting group', async () => {
    await startedClient().deleteGroup(groupId);
    console.log(`Deleted group: ${groupId}`);
  });
