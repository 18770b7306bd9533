import type { Server } from 'socket.io';
import type {
  ConversationClientEvents,
  ConversationMessage,
  ConversationServerEvents,
} from '../../src/platform/olderChat/records.ts';
import { now } from '../clock.ts';
import type { Account } from '../doctors/accounts.ts';
import { type Claims, hasExpired, readToken, signToken } from '../jwt.ts';
import { sendPush } from '../push/service.ts';

const TOKEN_LIFE = 3600;

type ConversationSpace = ReturnType<
  Server<
    ConversationClientEvents,
    ConversationServerEvents,
    Record<string, never>,
    { claims: Claims; timer?: NodeJS.Timeout }
  >['of']
>;

let conversations: ConversationSpace | undefined;
/** Who gets pushes, by device. */
const pushDevices = new Map<string, string>();

export const conversationTokenOf = ({ id }: Account, life = TOKEN_LIFE) =>
  signToken({ identity: String(id) }, life);

/** Reaches an open app directly, and a phone that is away by a push. */
export const deliver = ({ id }: Account, message: ConversationMessage, title: string) => {
  const identity = String(id);
  if (conversations?.adapter.rooms.get(identity)?.size)
    conversations.to(identity).emit('messageAdded', message);
  else if ([...pushDevices.values()].includes(identity))
    sendPush(id, {
      notification: { title, body: message.body ?? '' },
      data: { conversation_sid: message.conversationSid, conversation_title: title },
    });
};

export const olderChatService = (io: Server) => {
  conversations = io.of('/conversations') as unknown as ConversationSpace;
  conversations.use((socket, next) => {
    const claims = readToken(socket.handshake.auth.token);
    if (!claims?.identity) return next(new Error('denied'));
    if (hasExpired(claims)) return next(new Error('expired'));
    socket.data.claims = claims;
    next();
  });

  conversations.on('connection', (socket) => {
    const identity = String(socket.data.claims.identity);
    const watchToken = ({ exp }: Claims) => {
      clearTimeout(socket.data.timer);
      socket.data.timer = setTimeout(
        () => socket.emit('tokenExpired'),
        exp * 1000 - now().getTime(),
      ).unref();
    };
    socket.join(identity);
    watchToken(socket.data.claims);

    socket.on('updateToken', (token) => {
      const claims = readToken(token);
      if (claims?.identity === identity) watchToken(claims);
    });
    // The back end has names and pictures of its own.
    socket.on('updateAttributes', (_, answer) => answer(true));
    socket.on('registerPush', (_, deviceToken, answer) => {
      pushDevices.set(deviceToken, identity);
      answer(true);
    });
    socket.on('removePush', (_, deviceToken, answer) => answer(pushDevices.delete(deviceToken)));
    socket.on('disconnect', () => clearTimeout(socket.data.timer));
  });
};
