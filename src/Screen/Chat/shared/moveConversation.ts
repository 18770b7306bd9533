import { backEnd } from '../../../api/backEnd';
import type { MemberLeftBehind } from '../../../api/records/chatLookups';
import { request } from '../../../api/request';
import { E3KitGroupId } from '../../../platform/encryption/E3KitGroupId';
import { createGroup, deleteGroup } from '../../../platform/encryption/groupOperations';
import { findUsers } from '../../../platform/encryption/keyOperations';
import { storedClient } from '../../../platform/encryption/startedClient';
import { startEncryption } from '../../../session/encryption/startEncryption';
import { setEthreeAction } from '../../../store/actions';
import { store } from '../../../store/store';

const TOO_FEW_MEMBERS = 200032;

/** The encrypted channel that a conversation has been moved to. */
export const findChannel = async (conversation: string) => {
  const { data } = await request().getChatChannel(conversation);
  return data && 'channel_id' in data ? data.channel_id : undefined;
};

/** The encrypted channel, or why the conversation has to stay where it is. */
export type Move =
  { channelId: string } | { leftBehind: MemberLeftBehind[] } | { hasTooFewMembers: true };

/** Half-made channels on their way out. One that goes late would take the next attempt's with it. */
const removals = new Map<string, Promise<unknown>>();

const removeChannel = (conversation: string) => {
  const remove = async () => backEnd().postChatDeleteChannel({ twillio_channel_id: conversation });
  removals.set(
    conversation,
    remove().catch(() => {}),
  );
};

/**
 * Moves an older conversation to an encrypted channel. Without `leavesOthers` it stays if some of
 * its members can't come along.
 */
export const moveConversation = async (
  conversation: string,
  { leavesOthers = false } = {},
): Promise<Move> => {
  await removals.get(conversation);
  // Moved on another phone, and perhaps written in since.
  const channelId = await findChannel(conversation);
  if (channelId) return { channelId };
  // Shortly after the sign-in it is still starting.
  if (!storedClient()) store.dispatch(setEthreeAction(await startEncryption()));
  try {
    const move = await makeChannel(conversation, leavesOthers);
    if (!('channelId' in move)) removeChannel(conversation);
    return move;
  } catch (failure) {
    removeChannel(conversation);
    throw failure;
  }
};

const makeChannel = async (twillio_channel_id: string, next_migrate: boolean): Promise<Move> => {
  const { code, user_migrated, user_not_migrate, migrate_channel_get_streams } = (
    await request().postChatCreateChannel({ twillio_channel_id, next_migrate })
  ).data;
  if (code === TOO_FEW_MEMBERS) return { hasTooFewMembers: true };
  if (user_not_migrate?.length && !next_migrate) return { leftBehind: user_not_migrate };
  if (user_migrated && user_migrated.length < 2) return { hasTooFewMembers: true };

  const { created_by, cid, channel_id } = migrate_channel_get_streams ?? {};
  if (!user_migrated || !created_by || !cid || !channel_id) throw new Error('no channel');
  const members = user_migrated.map(({ id }) => String(id));
  await makeGroup(E3KitGroupId(cid), members, String(created_by));
  return { channelId: channel_id };
};

/**
 * Somebody else may be moving the conversation at this moment and write with the keys that he made,
 * so these count. Only what an earlier attempt has left, and nobody here can open, is made anew.
 */
const makeGroup = async (...[id, members, owner]: Parameters<typeof createGroup>) => {
  if (await createGroup(id, members, owner)) return;
  // Without a network nobody knows whether the keys there are good.
  if (!(await findUsers(members))) throw new Error('no keys');
  await deleteGroup(id);
  if (!(await createGroup(id, members, owner))) throw new Error('no keys');
};
