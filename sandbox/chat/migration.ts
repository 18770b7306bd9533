import { createHash } from 'node:crypto';
import type { ChannelMigrationResult } from '../../src/api/records/chatLookups.ts';
import { accountOf, accounts } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import {
  type Conversation,
  directConversation,
  findConversation,
} from '../olderChat/conversations.ts';
import { type Call, envelope, matches, type Requests, refusal } from '../router.ts';
import { close, open, tellChanged } from './channelActs.ts';
import { channels, directIdOf } from './channels.ts';
import './samples.ts';

/** They haven't opened the app since it encrypts its chats. */
const inactive = [doctors.binh, doctors.van].map((doctor) => accountOf(doctor).id);

const TOO_FEW_MEMBERS = 200032;

/** Groups get ids of their own: the same people may have several. */
const idOf = ({ sid, members }: Conversation) =>
  members.length === 2 ? directIdOf(members) : createHash('sha256').update(sid).digest('base64url');

const channelOf = (conversation: Conversation) => channels.get(`messaging:${idOf(conversation)}`);

/** A group stays one even when only two of its people can be moved. */
const move = (conversation: Conversation, created_by: number, members = conversation.members) => {
  const { sid } = conversation;
  const id = idOf(conversation);
  const channel = channelOf(conversation) ?? open({ id, created_by, members });
  if (channel.data.twillioId !== sid) {
    channel.data = { ...channel.data, twillioId: sid };
    tellChanged(channel);
  }
  return channel;
};

const lan = accountOf(doctors.lan).id;
move(directConversation(accountOf(doctors.anh).id, lan), lan);

/** A conversation that the doctor belongs to. */
const own = (sid: string, { account }: Call) => {
  const conversation = findConversation(sid);
  if (!conversation?.members.includes(account.id))
    throw refusal(404, { message: 'Unknown conversation' });
  return conversation;
};

const createChannel = (call: Call): ChannelMigrationResult => {
  const { twillio_channel_id, next_migrate } = call.body;
  const conversation = own(twillio_channel_id, call);
  const away = conversation.members.filter((id) => inactive.includes(id));
  const members = conversation.members.filter((id) => !away.includes(id));
  const user_not_migrate = accounts
    .filter(({ id }) => away.includes(id))
    .map(({ id, name, avatar }) => ({ id, name, avatar }));
  if (away.length > 0 && !next_migrate) return { user_migrated: [], user_not_migrate };
  if (members.length < 2) return { code: TOO_FEW_MEMBERS };

  const { id, cid, created_by } = move(conversation, call.account.id, members);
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
    const channel = channelOf(own(call.body.twillio_channel_id, call));
    // Only what a move has left half-made: nobody loses a talk by it.
    if (channel?.history.length === 0) close(channel);
    return envelope(null);
  },
};
