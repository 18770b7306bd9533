/*
 * Serves the older chat over a socket.io namespace and lets other sandbox code send into it. A
 * handshake is admitted by its token, whose claims stay on the socket; the socket then joins a
 * room named after its identity, and serveMember answers requests within that member's
 * conversations. Messages go to these rooms, or as a push when the room is empty. The namespace,
 * the push devices and the set of present colleagues are shared by the whole module, and the
 * session hooks use the stored claims to find the connections they must close.
 */
import type { Server, Socket } from 'socket.io';
import type {
  ConversationClientEvents,
  ConversationRecord,
  ConversationServerEvents,
  MessageRecord,
} from '../../src/platform/olderChat/records.ts';
import { now } from '../clock.ts';
import { type Account, accountById } from '../doctors/accounts.ts';
import { enclosed } from '../enclosed.ts';
import { type Claims, hasExpired, readToken, signToken } from '../jwt.ts';
import { sendPush } from '../push/service.ts';
import { onSessionEnd, onTakeBack, type Session } from '../sessions.ts';
import {
  addGroup,
  addMessage,
  authorOf,
  type Conversation,
  conversationOf,
  conversationsOf,
  findConversation,
} from './conversations.ts';

const TOKEN_LIFE = 3600;

/**
 * The claims are set by the middleware before 'connection' fires, so handlers can count on them.
 * The timer is the pending notice of expiry, if one is set.
 */
type MemberSocket = Socket<
  ConversationClientEvents,
  ConversationServerEvents,
  Record<string, never>,
  { claims: Claims; timer?: NodeJS.Timeout }
>;
type ConversationSpace = MemberSocket['nsp'];

/**
 * Undefined until olderChatService has run. The optional chaining on it lets conversations be
 * filled and written to before that, when nobody counts as connected.
 */
let conversations: ConversationSpace | undefined;
/** Who gets pushes, by device. */
const pushDevices = new Map<string, string>();

/** Colleagues who have the older chat open all day */
const present = new Set<string>();
export const comeOnline = (account: number) => present.add(String(account));

/**
 * All connections of one account share a room, and socket.io drops the room when the last of them
 * leaves.
 */
const isConnected = (identity: string) => !!conversations?.adapter.rooms.get(identity)?.size;

export const conversationTokenOf = (
  { id }: Pick<Account, 'id'>,
  life = TOKEN_LIFE,
  session?: Session,
) => signToken({ identity: String(id) }, life, session);

/** Reaches an open app directly, and a phone that is away by a push. */
export const deliver = ({ id }: Pick<Account, 'id'>, message: MessageRecord, title: string) => {
  const identity = String(id);
  // A single open connection is enough to hold back the push, even for the account's other
  // devices.
  if (isConnected(identity)) conversations?.to(identity).emit('messageAdded', message);
  else if ([...pushDevices.values()].includes(identity)) {
    // write passes the author's name as title when a conversation has no name of its own. Title
    // and name are then equal, and the name is shown once instead of being repeated in brackets.
    const name = accountById(authorOf(message))?.name ?? 'ZEVA';
    sendPush(id, {
      // Who writes comes first: a group may be called like a colleague.
      notification: {
        title: title === name ? name : `${name} (${enclosed(title)})`,
        body: message.body ?? '',
      },
      data: { conversation_sid: message.conversationSid, conversation_title: title },
    });
  }
};

/** A colleague writes on another phone. */
export const write = (conversation: Conversation, author: Account, body: string) => {
  const message = addMessage(conversation, String(author.id), body);
  // The author is a member too, so his own open clients hear the message as well.
  for (const id of conversation.members) deliver({ id }, message, conversation.name ?? author.name);
};

const recordOf = ({ sid, name = sid, messages }: Conversation): ConversationRecord => {
  // Neither time is stored: they come from the first and last message still there. An empty
  // conversation gets the current time for both and no lastMessage at all.
  const createdAt = messages[0]?.createdAt ?? now().toISOString();
  const last = messages.at(-1);
  return {
    sid,
    friendlyName: name,
    createdAt,
    updatedAt: last?.createdAt ?? createdAt,
    ...(last && { lastMessage: { createdAt: last.createdAt } }),
  };
};

/** What a member does in his conversations */
const serveMember = (socket: MemberSocket, identity: string) => {
  const account = Number(identity);
  // Every request that names a conversation goes through this lookup by account, so one that is
  // not his gets the same null as one that does not exist.
  const own = (sid: string) => conversationOf(account, sid);

  socket.on('getConversation', (sid, answer) => {
    const conversation = own(sid);
    answer(conversation ? recordOf(conversation) : null);
  });
  socket.on('getConversations', (answer) => answer(conversationsOf(account).map(recordOf)));
  socket.on('createConversation', ({ friendlyName }, answer) =>
    answer(recordOf(addGroup(friendlyName, [account]))),
  );
  socket.on('joinConversation', (sid, answer) => answer(own(sid) ? true : null));
  socket.on('getMessages', (sid, pageSize, anchor, answer) => {
    // The anchor itself is included, and the page is cut from the end, so messages come oldest
    // first. To read on backwards, a client asks with the index before its oldest one.
    const upTo = own(sid)?.messages.filter(({ index }) => index <= anchor);
    answer(upTo?.slice(-pageSize) ?? null);
  });
  socket.on('setAllMessagesRead', (sid, answer) => {
    const conversation = own(sid);
    // Taken from nextIndex rather than from the last message, so the mark is right even if the
    // newest message has been removed.
    conversation?.read.set(account, conversation.nextIndex - 1);
    answer(conversation ? true : null);
  });
  socket.on('removeMessage', (sid, answer) => {
    // The search covers just the member's own conversations, and authorOf makes ids with and
    // without the old prefix comparable.
    const message = conversationsOf(account)
      .flatMap(({ messages }) => messages)
      .find((candidate) => candidate.sid === sid);
    const conversation = findConversation(message?.conversationSid ?? '');
    if (!message || !conversation || authorOf(message) !== account) return answer(null);
    // nextIndex is left alone, so the other messages keep their indexes and a gap remains.
    conversation.messages.splice(conversation.messages.indexOf(message), 1);
    for (const member of conversation.members)
      conversations?.to(String(member)).emit('messageRemoved', message);
    answer(true);
  });
};

/** Phones that may come back with a new token. */
onTakeBack((account) => {
  // Closing conn, the transport, looks like a lost line to the client, which by default reconnects
  // by itself. After socket.disconnect() it would not.
  for (const { conn, data } of conversations?.sockets.values() ?? [])
    if (data.claims.identity === String(account)) conn.close();
});
onSessionEnd(({ id }) => {
  // Compares sessions, not identities, so the same doctor's connections from other sessions stay
  // open.
  for (const { conn, data } of conversations?.sockets.values() ?? [])
    if (data.claims.session === id) conn.close();
});

export const olderChatService = (io: Server) => {
  conversations = io.of('/conversations') as unknown as ConversationSpace;
  conversations.use((socket, next) => {
    const claims = readToken(socket.handshake.auth.token);
    if (!claims?.identity) return next(new Error('denied'));
    // A separate error from 'denied', because here a fresh token is enough to get in.
    if (hasExpired(claims)) return next(new Error('expired'));
    socket.data.claims = claims;
    next();
  });

  conversations.on('connection', (socket) => {
    const identity = String(socket.data.claims.identity);
    // Tells the client when its token runs out but leaves the socket open. exp counts seconds and
    // setTimeout milliseconds, hence the factor. An earlier timer is cleared first, or a renewed
    // token would still be reported at the old time; unref keeps a waiting timer from holding up
    // the end of the process.
    const watchToken = ({ exp }: Claims) => {
      clearTimeout(socket.data.timer);
      socket.data.timer = setTimeout(
        () => socket.emit('tokenExpired'),
        exp * 1000 - now().getTime(),
      ).unref();
    };
    socket.join(identity);
    watchToken(socket.data.claims);
    serveMember(socket, identity);

    socket.on('ping', (answer) => answer());
    socket.on('updateToken', (token) => {
      // Room and handlers are bound to the identity of the handshake, so a token for someone else
      // cannot take over. A refused token gets no answer, and the old claims and timer stay in
      // force.
      const claims = readToken(token);
      // With one of an ended session, the line would outlast his sign-out.
      if (claims?.identity !== identity || hasExpired(claims)) return;
      socket.data.claims = claims;
      watchToken(claims);
    });
    // The back end has names and pictures of its own.
    socket.on('updateAttributes', (_, answer) => answer(true));
    socket.on('registerPush', (_, deviceToken, answer) => {
      // Keyed by device token: if another doctor registers the same phone, it passes to him
      // instead of serving both.
      pushDevices.set(deviceToken, identity);
      answer(true);
    });
    socket.on('removePush', (_, deviceToken, answer) => answer(pushDevices.delete(deviceToken)));
    socket.on('getUser', (other, answer) =>
      answer({ isOnline: present.has(other) || isConnected(other) }),
    );
    socket.on('disconnect', () => clearTimeout(socket.data.timer));
  });
};
