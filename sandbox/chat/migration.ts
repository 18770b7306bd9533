import { randomBytes } from 'node:crypto';
import type { ChannelMigrationResult } from '../../src/api/records/chatLookups.ts';
import {
  type CircleRecord,
  circles,
  joinedMembers,
  onCircleRemoved,
  onMembership,
  types,
} from '../circles/circles.ts';
import { MOVED_CIRCLE } from '../circles/samples.ts';
import { accountOf, accounts, isDoctor } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { initiatorOf } from '../encryption/keyService.ts';
import {
  addConversation,
  type Conversation,
  conversationOf,
  conversationOfCircle,
  conversationsOf,
  directConversation,
  findConversation,
  removeConversation,
} from '../olderChat/conversations.ts';
import '../olderChat/samples.ts';
import { type Call, envelope, matches, type Requests, refusal } from '../router.ts';
import { close, join, leave, open, tellChanged } from './channelActs.ts';
import { type Channel, channels, directIdOf } from './channels.ts';
import { groupOf } from './keys.ts';
import { changeAs, sayWhoMoves } from './notices.ts';
import { heart } from './samples.ts';

/** They haven't opened the app since it encrypts its chats. */
const away = new Set([doctors.binh, doctors.van].map((doctor) => accountOf(doctor).id));

const TOO_FEW_MEMBERS = 200032;

/** The same people may have several groups. Nobody can guess the id of the next one, and take it. */
const idOf = ({ name, members }: Conversation) =>
  members.length === 2 && !name ? directIdOf(members) : randomBytes(32).toString('base64url');

const channelOf = (conversation: Conversation) =>
  [...channels.values()].find(({ data }) => data.twillioId === conversation.sid) ??
  channels.get(`messaging:${idOf(conversation)}`);

/** A group stays one even when only two of its people can be moved. */
const move = (
  conversation: Conversation,
  created_by: number,
  { members = conversation.members, created_at }: { members?: number[]; created_at?: Date } = {},
) => {
  const { sid, name } = conversation;
  const data = name ? { name } : undefined;
  const channel =
    channelOf(conversation) ??
    open({ id: idOf(conversation), created_by, members, created_at, data });
  if (channel.data.twillioId !== sid) {
    channel.data = { ...channel.data, twillioId: sid };
    tellChanged(channel);
  }
  return channel;
};

const lan = accountOf(doctors.lan).id;
move(directConversation(accountOf(doctors.anh).id, lan), lan);
heart.data.twillioId = conversationOfCircle(MOVED_CIRCLE)?.sid;

/** Whoever opens the app again finds the groups that have moved without him. */
export const comeBack = (account: number) => {
  if (!away.delete(account)) return;
  for (const conversation of conversationsOf(account)) {
    const channel = channelOf(conversation);
    if (channel) join(channel, account);
  }
};

/** Where there is nothing to move, a circle begins in the encrypted chat. */
export const openCircleChat = ({ id, name, type, created_by, createdAt }: CircleRecord) => {
  if (type === types.open || conversationOfCircle(id)) return;
  const members = joinedMembers(id).flatMap(({ userId }) => (isDoctor(userId) ? userId : []));
  const conversation = addConversation({ sid: `circle-${id}`, name, members, circleId: id });
  move(conversation, created_by, { created_at: createdAt });
};
for (const circle of circles.rows) openCircleChat(circle);

/** The chat is called like its circle, unless a member has given it a name of its own. */
export const renameCircleChat = ({ id, name }: CircleRecord, account: number) => {
  const conversation = conversationOfCircle(id);
  if (!conversation) return;
  const channel = channelOf(conversation);
  if (channel && channel.data.name === conversation.name) changeAs(account, channel, { name });
  conversation.name = name;
};

export const isOfCircle = ({ data }: Channel) =>
  !!findConversation(String(data.twillioId))?.circleId;

// A circle's chat is for its doctors, and ends with it.
onMembership(({ circle_id, userId = 0 }, isIn, by) => {
  const conversation = conversationOfCircle(circle_id);
  if (!conversation || !isDoctor(userId)) return;
  const others = conversation.members.filter((id) => id !== userId);
  conversation.members = isIn ? [...others, userId] : others;
  const channel = channelOf(conversation);
  if (!channel || (isIn && away.has(userId))) return;
  sayWhoMoves(channel, by, () => (isIn ? join : leave)(channel, userId));
});
onCircleRemoved((circle) => {
  const conversation = conversationOfCircle(circle);
  const channel = conversation && channelOf(conversation);
  if (channel) close(channel);
  if (conversation) removeConversation(conversation);
});

/** A conversation that the doctor belongs to. */
const own = (sid: string, { account }: Call) => {
  const conversation = conversationOf(account.id, sid);
  if (!conversation) throw refusal(404, { message: 'Unknown conversation' });
  return conversation;
};

/** One that he may move: that of a circle is its owner's. */
const movable = (call: Call) => {
  const conversation = own(call.body.twillio_channel_id, call);
  const circle = circles.byId(conversation.circleId);
  if (circle && circle.created_by !== call.account.id)
    throw refusal(403, { message: 'Chỉ admin mới có thể chuyển đổi' });
  return conversation;
};

const createChannel = (call: Call): ChannelMigrationResult => {
  const conversation = movable(call);
  const members = conversation.members.filter((id) => !away.has(id));
  const user_not_migrate = accounts
    .filter(({ id }) => away.has(id) && conversation.members.includes(id))
    .map(({ id, name, avatar }) => ({ id, name, avatar }));
  if (user_not_migrate.length > 0 && !call.body.next_migrate)
    return { user_migrated: [], user_not_migrate };
  if (members.length < 2) return { code: TOO_FEW_MEMBERS };

  const { id, cid, created_by } = move(conversation, call.account.id, { members });
  return {
    migrate_channel_get_streams: { created_by, cid, channel_id: id },
    user_migrated: members.map((member) => ({ id: member })),
    user_not_migrate,
  };
};

/** Pages are counted from 0 here, unlike in all other lists. */
const listUsers = ({ account, query }: Call) => {
  const size = Number(query.get('page_size')) || 10;
  const page_num = Number(query.get('page_num')) || 0;
  const found = accounts.filter(
    ({ id, name }) => id !== account.id && matches(query.get('keyword'), name),
  );
  return {
    data: found
      .slice(page_num * size, (page_num + 1) * size)
      .map(({ id, name, avatar }) => ({ id, name, avatar })),
    page: { page_num, total_page: Math.max(Math.ceil(found.length / size) - 1, 0) },
  };
};

/** The chat as the back end knows it. */
export const migrationRequests: Requests = {
  'GET api/go/getStream/users': listUsers,
  'GET api/go/getStream/channel/:sid': (call) => {
    const channel = channelOf(own(call.params.sid ?? '', call));
    return envelope(channel ? { channel_id: channel.id, cid: channel.cid } : {});
  },
  'POST api/go/getStream/createChannel': createChannel,
  'POST api/go/getStream/deleteChannel': (call) => {
    const channel = channelOf(movable(call));
    // Only what a move has left half-made: another phone may have finished it.
    if (channel?.history.length === 0 && !initiatorOf(groupOf(channel))) close(channel);
    return envelope(null);
  },
};
