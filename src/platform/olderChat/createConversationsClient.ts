/*
 * Opens the line to the older chat and wraps it in the client that TwilioService takes over.
 */
import { openLine } from '../sockets/openLine';
import { ALL_DAY, watchLine } from '../sockets/watchLine';

/** Events come only after the client has been handed over. */
export const createConversationsClient = async (address: string, accessToken: string) => {
  // Loads both modules side by side, and not before a client is wanted.
  const [{ io }, { ConversationsClient }] = await Promise.all([
    import('socket.io-client'),
    import('./ConversationsClient'),
  ]);
  const socket = openLine(io, `${address}/conversations`, { token: accessToken });
  watchLine(socket, ALL_DAY);
  return new ConversationsClient(socket, accessToken, `${address}/api/conversations/media`);
};
