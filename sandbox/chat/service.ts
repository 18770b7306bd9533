import type { Server } from 'socket.io';
import type { ChatEvent, ChatServerEvents } from '../../src/platform/chat/records.ts';
import type { Account } from '../doctors/accounts.ts';
import { meOf, setUnreadCount, userOfToken } from './users.ts';

type ChatSpace = ReturnType<
  Server<Record<string, never>, ChatServerEvents, Record<string, never>, { account: Account }>['of']
>;

let chat: ChatSpace | undefined;

const tell = ({ id }: Account, event: ChatEvent) => chat?.to(String(id)).emit('event', event);

export const changeUnreadCount = (account: Account, total_unread_count: number) => {
  setUnreadCount(account, total_unread_count);
  tell(account, { type: 'notification.mark_read', total_unread_count });
};

/** The connections of a doctor break, as when he passes a tunnel. */
export const dropLines = ({ id }: Account) => {
  for (const socket of chat?.sockets.values() ?? [])
    if (socket.data.account.id === id) socket.conn.close();
};

export const chatService = (io: Server) => {
  chat = io.of('/chat') as unknown as ChatSpace;
  chat.use((socket, next) => {
    const account = userOfToken(socket.handshake.auth.token);
    if (!account) {
      const message = 'The token is not valid';
      next(Object.assign(new Error(message), { data: { code: 40, message } }));
      return;
    }
    socket.data.account = account;
    next();
  });
  chat.on('connection', (socket) => {
    const { account } = socket.data;
    socket.join(String(account.id));
    socket.emit('me', meOf(account, socket.request));
  });
};
