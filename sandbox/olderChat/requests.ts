/*
 * Serves the older chat: lists of conversations and participants, direct conversations, tokens and
 * files, plus a sandbox control that writes as a colleague. A file takes two calls. The first
 * checks the conversation token in a header and returns a link with a token of its own; the second
 * reads that token from the path and sends the content. Both ask `fileOf`, so the account has to
 * be a member each time.
 */
import type { Member } from '../../src/api/records/chatLookups.ts';
import { addControl } from '../controls.ts';
import { accountByEmail, accountById } from '../doctors/accounts.ts';
import { knownAccount } from '../doctors/knownAccount.ts';
import { hasExpired, readToken, signToken } from '../jwt.ts';
import { addressOf, type Call, envelope, open, Reply, type Requests, refusal } from '../router.ts';
import { typeOf } from '../staticFiles.ts';
import {
  type Conversation,
  conversationOf,
  conversationsOf,
  directConversation,
  fileOf,
  unreadOf,
} from './conversations.ts';
import { conversationTokenOf, write } from './service.ts';
import './samples.ts';

/** In seconds: how long a link to a file works. */
const LINK_LIFE = 600;

addControl({
  name: 'conversation-message',
  title: 'A colleague writes in the older chat, to a doctor or to a group that he is in',
  fields: { email: 'duc.tran@zeva.test', to: 'conference@zeva.test', body: 'Chào em!' },
  run: ({ email, to, body }) => {
    const author = knownAccount(email);
    const other = accountByEmail(to);
    // An account with that email wins; otherwise `to` is taken as the name of a group, but only
    // one that the author is in.
    const conversation = other
      ? directConversation(author.id, other.id)
      : conversationsOf(author.id).find(({ name }) => name === to);
    if (!conversation) throw refusal(404, { message: `No conversation ${to}` });
    write(conversation, author, body);
  },
});

const summaryOf = (account: number) => (conversation: Conversation) => {
  const { sid, name, members, circleId, messages } = conversation;
  // Only a conversation without a name has a partner. If no other member is found, the account
  // itself stands in.
  const other = name ? undefined : accountById(members.find((id) => id !== account) ?? account);
  return {
    twilio_conv_id: sid,
    name: name ?? members.join('_'),
    unread_count: unreadOf(conversation, account),
    last_message_created_at: messages.at(-1)?.createdAt ?? null,
    ...(circleId && { circle_id: circleId }),
    ...(other && {
      to: { id: other.id, name: other.name, avatar: other.avatar, email: other.email },
    }),
  };
};

const listConversations = ({ account }: Call) => {
  const all = conversationsOf(account.id).map(summaryOf(account.id));
  // `summaryOf` sets `to` only for a conversation without a name, so its presence divides the two
  // lists.
  return envelope({
    direct: all.filter(({ to }) => to),
    group: all.filter(({ to }) => !to),
    total_unread: all.reduce((sum, { unread_count }) => sum + unread_count, 0),
  });
};

const listParticipants = ({ account, params: { sid = '' } }: Call) => {
  const conversation = conversationOf(account.id, sid);
  if (!conversation) throw refusal(404, { message: 'Unknown conversation' });
  return envelope(
    conversation.members.flatMap((id): Member[] => {
      // A member without an account is left out rather than ending the whole list.
      const person = accountById(id);
      return person ? [{ user_id: id, user: { name: person.name, avatar: person.avatar } }] : [];
    }),
  );
};

/** The record of a sent file, for the members of its conversation */
const findFile = ({ request, params: { sid = '' } }: Call) => {
  const claims = readToken(String(request.headers['x-twilio-token']));
  if (!claims || hasExpired(claims)) throw refusal(403, { message: 'The token is not valid' });
  const file = fileOf(Number(claims.identity), sid);
  if (!file) throw refusal(404, { message: 'Unknown file' });
  const { filename } = file;
  // Names both file and account, so the link works without the header, for 600 seconds.
  const token = signToken({ file: sid, account: claims.identity }, LINK_LIFE);
  // A browser saves it under the last part.
  const path = `api/conversations/content/${token}/${encodeURIComponent(filename)}`;
  return { filename, links: { content_direct_temporary: addressOf(request, path) } };
};

const sendContent = async ({ params: { token = '' } }: Call) => {
  const claims = readToken(token);
  // An unreadable or expired token and an account that is no longer a member all end in the same
  // refusal.
  const file = claims && !hasExpired(claims) && fileOf(Number(claims.account), String(claims.file));
  if (!file) throw refusal(403, { message: 'The link has expired' });
  // Content may be a function that makes it on demand. The result replaces the function in the
  // stored file, so later requests use it directly.
  if (typeof file.content === 'function') file.content = await file.content();
  return new Reply(200, file.content, { 'Content-Type': typeOf(file.filename) });
};

export const olderChatRequests: Requests = {
  'POST api/core/v1/twilio-conversation/token': ({ account, session }) => ({
    data: conversationTokenOf(account, undefined, session),
  }),
  'GET api/auth/chat/list': listConversations,
  'GET api/auth/chat/participants/:sid': listParticipants,
  'POST api/auth/direct-conversations': ({ account, body }) => {
    const partner = accountById(Number(body.partner_user_id));
    // Refuses a conversation with oneself, too.
    if (!partner || partner === account) throw refusal(422, { message: 'No such partner' });
    // Asking again returns the same sid, as it is derived from the two ids.
    return envelope({ twilio_conv_id: directConversation(account.id, partner.id).sid });
  },
  'GET api/conversations/media/:sid': open(findFile),
  'GET api/conversations/content/:token/:name': open(sendContent),
};
