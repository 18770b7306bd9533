import { findUsers } from './keyOperations';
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
    // He may have a new key.
    const card = await findUsers(initiator);
    return card && client?.loadGroup(groupId, card);
  });
};

type Taken = Error & { initiator?: string };

/** The group that is there already. The service lets nobody make one but members of the channel. */
const groupInPlace = async (groupId: string, { initiator }: Taken, fallback: string) =>
  (await getGroup(groupId)) ?? loadGroup(groupId, initiator ?? fallback);

export const createGroup = async (
  groupId: string,
  participants: string[],
  fallbackInitiator: string,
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
      const group = await client.createGroup(groupId, cards);
      console.log(`Created group: ${groupId}`);
      return group;
    } catch (failure) {
      if ((failure as Taken).name !== 'GroupTicketAlreadyExistsError') throw failure;
      return groupInPlace(groupId, failure as Taken, fallbackInitiator);
    }
  });
};

/** The group of a channel: the phone's copy, or the owner's, or a new one. */
export const initAndLoadGroup = async (
  groupId: string | undefined,
  ownerId: string | undefined,
  participants: object = {},
) => {
  if (!groupId) return undefined;
  const held = await getGroup(groupId);
  if (held) return held;
  const identities = Object.keys(participants);
  const loaded = ownerId && identities.length > 0 && (await loadGroup(groupId, ownerId));
  return loaded || createGroup(groupId, identities, storedClient()?.identity ?? '');
};

export const deleteGroup = (groupId: string) =>
  logged('Failed deleting group', async () => {
    await startedClient().deleteGroup(groupId);
    console.log(`Deleted group: ${groupId}`);
  });
