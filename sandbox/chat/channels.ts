import { createHash } from 'node:crypto';
import type { ChannelMigrationResult } from '../../src/api/records/chatLookups.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { setChannelLookup } from '../encryption/keyService.ts';
import {
  type Conversation,
  directConversation,
  findConversation,
} from '../olderChat/conversations.ts';
import { type Call, envelope, type Requests, refusal } from '../router.ts';

export type Channel = {
  id: string;
  cid: string;
  created_by: number;
  /** Accounts */
  members: number[];
  /** The older conversation that it has replaced */
  conversation?: string;
};

export const channels: Channel[] = [];

/** They haven't opened the app since it encrypts its chats. */
const inactive = [doctors.binh, doctors.van].map((doctor) => accountOf(doctor).id);

const TOO_FEW_MEMBERS = 200032;

/** Two people always have the same channel, whoever opens it. */
const idOf = (members: number[]) => {
  const names = members.toSorted((a, b) => a - b).join();
  return `!members-${createHash('sha256').update(names).digest('base64url')}`;
};

const channelOf = (conversation: string) =>
  channels.find((channel) => channel.conversation === conversation);

const move = ({ sid, members }: Conversation, created_by: number) => {
  const known = channelOf(sid);
  if (known) return known;
  const id = idOf(members);
  const channel = { id, cid: `messaging:${id}`, created_by, members, conversation: sid };
  channels.push(channel);
  return channel;
};

const lan = accountOf(doctors.lan).id;
move(directConversation(accountOf(doctors.anh).id, lan), lan);

setChannelLookup((cid) => {
  const channel = channels.find((candidate) => candidate.cid === cid);
  return (
    channel && {
      members: channel.members.map(String),
      owner: String(channel.created_by),
      hasMessages: false,
    }
  );
});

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
  const user_not_migrate = away.map((id) => ({ id }));
  if (away.length > 0 && !next_migrate) return { user_migrated: [], user_not_migrate };
  if (members.length < 2) return { code: TOO_FEW_MEMBERS };

  const { id, cid, created_by } = move({ ...conversation, members }, call.account.id);
  return {
    migrate_channel_get_streams: { created_by, cid, channel_id: id },
    user_migrated: members.map((member) => ({ id: member })),
    user_not_migrate,
  };
};

export const channelRequests: Requests = {
  'GET api/go/getStream/channel/:sid': (call) => {
    const channel = channelOf(own(call.params.sid ?? '', call).sid);
    return envelope(channel ? { channel_id: channel.id, cid: channel.cid } : {});
  },
  'POST api/go/getStream/createChannel': createChannel,
  'POST api/go/getStream/deleteChannel': (call) => {
    const channel = channelOf(own(call.body.twillio_channel_id, call).sid);
    if (channel) channels.splice(channels.indexOf(channel), 1);
    return envelope(null);
  },
};
