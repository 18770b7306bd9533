/*
 * Checks that `follow` can be called again for the same client after the modules failed to load,
 * and that a further call then starts no second store.
 */
import type { ChatClient } from '../chat/ChatClient';
import { openedStore } from './openedStore';

test('the chats are stored once the code for that is there, though the line broke at first', async () => {
  const client = {} as ChatClient;
  const start = jest.fn(async () => false);
  const ChatStore = jest.fn(() => ({ start }));
  const load = jest.spyOn(openedStore, 'load');
  load.mockRejectedValueOnce(new Error('No network')).mockResolvedValue({ ChatStore } as never);
  await expect(openedStore.follow(client, '1')).rejects.toThrow('No network');
  await openedStore.follow(client, '1');
  await openedStore.follow(client, '1');
  expect(openedStore.getState().store).toBeDefined();
  // The third call returns early, since this client is already followed.
  expect(start).toHaveBeenCalledTimes(1);
});
