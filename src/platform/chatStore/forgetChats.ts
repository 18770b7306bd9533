import type { Database } from './database';
import { StoreWrites } from './StoreWrites';

/**
 * Nothing stays after a sign-out but what couldn't be sent, encrypted: it goes out when the same
 * doctor comes back, and is gone when another one does.
 */
export const forgetChats = async (database: Database, userId: string) => {
  const findTasks = database.executeSqlBatch(userId, [['SELECT id FROM pendingTasks']]);
  const [tasks = []] = await findTasks.catch(() => []);
  if (tasks.length === 0) return database.deleteDatabase(userId);
  const writes = new StoreWrites();
  writes.resetDB();
  await database.executeSqlBatch(userId, writes.statements);
};
