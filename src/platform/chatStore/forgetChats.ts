import type { Database } from './database';
import { StoreWrites } from './StoreWrites';
import { UNSENT } from './tables';

const HELD = `SELECT EXISTS (${UNSENT}) OR EXISTS (SELECT 1 FROM drafts) AS isAny`;

/**
 * Nothing stays after a sign-out but what couldn't be sent and what was being written, encrypted:
 * it is there when the same doctor comes back, and gone when another one does.
 */
export const forgetChats = async (database: Database, userId: string) => {
  const [[held] = []] = await database.executeSqlBatch(userId, [[HELD]]).catch(() => []);
  if (!held?.isAny) return database.deleteDatabase(userId);
  const writes = new StoreWrites();
  writes.resetDB();
  await database.executeSqlBatch(userId, writes.statements);
};
