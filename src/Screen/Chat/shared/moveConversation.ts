import { backEnd } from '../../../api/backEnd';
import type { MemberLeftBehind } from '../../../api/records/chatLookups';
import { request } from '../../../api/request';
import { E3KitGroupId } from '../../../platform/encryption/E3KitGroupId';
import { findUsers } from '../../../platform/encryption/findUsers';
import { createGroup, deleteGroup } from '../../../platform/encryption/groupOperations';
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

/** The result of a move: the encrypted channel, or the reason why there is none */
export type Move =
  { channelId: string } | { leftBehind: MemberLeftBehind[] } | { hasTooFewMembers: true };

/**
 * Incomplete channels that are being deleted. Wait for that before the next attempt, or the late
 * deletion would hit its channel.
 */
const removals = new Map<string, Promise<unknown>>();

const removeChannel = (conversation: string) => {
  const remove = async () => backEnd().postChatDeleteChannel({ twillio_channel_id: conversation });
  removals.set(
    conversation,
    remove().catch(() => {}),
  );
};

/**
 * Moves an older conversation to an encrypted channel. If some members can't come along, it stays
 * as it is, unless `leavesOthers` is set.
 */
export const moveConversation = async (
  conversation: string,
  { leavesOthers = false } = {},
): Promise<Move> => {
  await removals.get(conversation);
  // It may already have been moved on another phone.
  const channelId = await findChannel(conversation);
  if (channelId) return { channelId };
  // Shortly after the sign-in, the encryption may still be starting.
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
 * Creates the channel's encryption group. If somebody else is moving the conversation at the same
 * moment, his keys are used, since he may already have written with them. Only keys left by a
 * failed attempt, which nobody here can open, are replaced.
 */
const makeGroup = async (...[id, members, owner]: Parameters<typeof createGroup>) => {
  if (await createGroup(id, members, owner)) return;
  // Without a network we can't tell whether the existing keys work.
  if (!(await findUsers(members))) throw new Error('no keys');
  await deleteGroup(id);
  if (!(await createGroup(id, members, owner))) throw new Error('no keys');
};
