/*
 * Keeps the conversations of the older chat in memory, with their messages, the files sent in them
 * and how far each member has read. `addMessage` joins these: it stores the files, numbers the
 * message and marks it as read by its author. Lookups that take an account give nothing to one
 * that isn't a member.
 */
import { randomBytes } from 'node:crypto';
import type { MessageRecord } from '../../src/platform/olderChat/records.ts';
import { now } from '../clock.ts';
import type { Content } from '../storage.ts';
import { countFrom } from '../Table.ts';

/** A conversation of the older chat; the members are accounts. */
export type Conversation = {
  sid: string;
  members: number[];
  /** Groups have one. */
  name?: string;
  circleId?: number;
  messages: MessageRecord[];
  /**
   * Grows with each message, so the `index` of a message is one above that of the message before.
   */
  nextIndex: number;
  /** The index that a member has read up to */
  read: Map<number, number>;
};

type SentFile = { filename: string; content: Content };

const conversations: Conversation[] = [];
/**
 * By sid, together with the conversation, so that `fileOf` can check the members at the time of
 * the request.
 */
const files = new Map<string, SentFile & { conversation: Conversation }>();

const newSid = (kind: string) => `${kind}${randomBytes(16).toString('hex')}`;

export const findConversation = (sid: string) =>
  conversations.find((conversation) => conversation.sid === sid);

/** None for who isn't a member. */
export const conversationOf = (account: number, sid: string) => {
  const conversation = findConversation(sid);
  return conversation?.members.includes(account) ? conversation : undefined;
};

export const conversationsOf = (account: number) =>
  conversations.filter(({ members }) => members.includes(account));

export const conversationOfCircle = (circle: number) =>
  conversations.find(({ circleId }) => circleId === circle);

export const addConversation = (
  conversation: Pick<Conversation, 'sid' | 'members' | 'name' | 'circleId'>,
) => {
  const added: Conversation = { ...conversation, messages: [], nextIndex: 0, read: new Map() };
  conversations.push(added);
  return added;
};

const nextGroup = countFrom(1);

export const addGroup = (name: string, members: number[], circleId?: number) =>
  addConversation({ sid: `CH${nextGroup()}`, name, members, circleId });

export const removeConversation = (conversation: Conversation) =>
  conversations.splice(conversations.indexOf(conversation), 1);

/** The conversation of two accounts, which exists from the moment that one asks for it. */
export const directConversation = (one: number, other: number) => {
  // Sorted, so that both sides arrive at the same sid: accounts 18 and 5 give `CH`, then 5 and 12
  // in hexadecimal, each filled up to 16 digits. That is how a second request finds the
  // conversation instead of adding one.
  const members = [one, other].toSorted((a, b) => a - b);
  const sid = `CH${members.map((id) => id.toString(16).padStart(16, '0')).join('')}`;
  return findConversation(sid) ?? addConversation({ sid, members });
};

/** The account behind a message: old ones have "BS" before its id. */
export const authorOf = ({ author }: Pick<MessageRecord, 'author'>) =>
  Number(author.replace('BS', ''));

export const addMessage = (
  conversation: Conversation,
  author: string,
  body: string | null,
  { when = now(), sent = [] }: { when?: Date; sent?: SentFile[] } = {},
) => {
  const medias = sent.map((file) => {
    const sid = newSid('ME');
    files.set(sid, { ...file, conversation });
    return { sid };
  });
  const message: MessageRecord = {
    sid: newSid('IM'),
    conversationSid: conversation.sid,
    index: conversation.nextIndex++,
    author,
    body,
    ...(medias.length > 0 && { medias }),
    createdAt: when.toISOString(),
  };
  conversation.messages.push(message);
  // Also covers everything before it: whoever writes has no unread messages left.
  conversation.read.set(authorOf(message), message.index);
  return message;
};

export const fileOf = (account: number, sid: string) => {
  const file = files.get(sid);
  return file?.conversation.members.includes(account) ? file : undefined;
};

/**
 * Without a mark everything counts, since indexes start at 0 and -1 lies below them. Having read
 * up to 3 of the indexes 0 to 5 leaves two.
 */
export const unreadOf = ({ messages, read }: Conversation, account: number) =>
  messages.filter(({ index }) => index > (read.get(account) ?? -1)).length;
