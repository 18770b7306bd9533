import type { Connection, Statement } from './database';
import { IS_UNSENT } from './tables';

/**
 * What only this phone has, in the order in which it can be stored again. The parts can do without
 * each other, but for the first: it says whose they are.
 */
const ONLY_HERE: Record<string, string>[] = [
  { userSyncStatus: 'SELECT userId FROM userSyncStatus' },
  { drafts: 'SELECT * FROM drafts' },
  {
    channels: `SELECT channelType || ':' || channelId AS cid, channelId AS id, channelType AS type,
        '{}' AS extraData FROM pendingTasks
      UNION SELECT cid, substr(cid, instr(cid, ':') + 1), substr(cid, 1, instr(cid, ':') - 1), '{}'
        FROM messages WHERE ${IS_UNSENT}`,
    messages: `SELECT * FROM messages WHERE ${IS_UNSENT}`,
    pendingTasks: 'SELECT * FROM pendingTasks',
  },
];

/**
 * Reads from a damaged file what the doctor hasn't sent, as statements for a new one. With a
 * `failure`, some of it can't be read.
 */
export const rescue = async (damaged: Connection) => {
  const rows: Statement[] = [];
  let failure: unknown;
  for (const part of ONLY_HERE) {
    try {
      for (const [table, sql] of Object.entries(part))
        for (const row of await damaged.all([sql])) {
          const marks = Object.keys(row).map(() => '?');
          const insert = `INSERT OR IGNORE INTO ${table} (${Object.keys(row)}) VALUES (${marks})`;
          rows.push([insert, ...Object.values(row)]);
        }
    } catch (unreadable) {
      // Without its table the next one of this part is worth nothing: a task needs its message.
      failure ??= unreadable;
    }
    if (rows.length === 0) break;
  }
  return { rows, failure };
};
