/*
 * Imports the client's code at the first call and makes one client, which later calls share even
 * when they name another project.
 */
import type { ChatClient } from './ChatClient';
import { chatHost } from './chatHost';

let client: ChatClient | undefined;

export const loadChatClient = () => import('./ChatClient');

/** Always the same client, for the project named last. */
export const getChatClient = async (
  projectKey: string,
  { timeout }: { timeout?: number } = {},
): Promise<ChatClient> => {
  const { ChatClient } = await loadChatClient();
  client ??= new ChatClient(chatHost.address, () => chatHost.fetchToken());
  client.rest.projectKey = projectKey;
  // A call without a timeout leaves the one set earlier in force.
  if (timeout) client.rest.timeout = timeout;
  return client;
};
