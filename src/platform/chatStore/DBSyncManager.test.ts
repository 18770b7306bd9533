/*
 * Shows that `stop` during a failing synchronisation keeps the failure from setting a timer for
 * another try.
 */
import { DBSyncManager } from './DBSyncManager';

test('whoever has signed out is no longer synchronised, even if that has just failed', async () => {
  jest.useFakeTimers();
  const sync = jest.fn().mockRejectedValue(new Error('Disconnected'));
  const session = {
    client: { connection: { isHealthy: true }, line: {}, on: () => ({ unsubscribe() {} }), sync },
    reads: {
      getAllChannelIds: async () => ['messaging:ward'],
      getLastSyncedAt: async () => new Date(),
    },
    write: async () => {},
  };
  const tasks = { executePendingTasks: async () => {} };
  const manager = new DBSyncManager(session as never, tasks as never);
  manager.init();
  manager.stop();
  // Six times the ten-second pause before another try, so a timer left behind would call `sync`
  // again.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sync).toHaveBeenCalledTimes(1);
});
