import type { Connection, Statement } from './database';
import { IS_UNSENT } from './tables';

/** What only this phone has, in the order in which it can be stored again */
const ONLY_HERE = {
  userSyncStatus: 'SELECT userId FROM userSyncStatus',
  drafts: 'SELECT * FROM drafts',
  channels: `SELECT channelType || ':' || channelId AS cid, channelId AS id, channelType AS type,
      '{}' AS extraData FROM pendingTasks
    UNION SELECT cid, substr(cid, instr(cid, ':') + 1), substr(cid, 1, instr(cid, ':') - 1), '{}'
      FROM messages WHERE ${IS_UNSENT}`,
  messages: `SELECT * FROM messages WHERE ${IS_UNSENT}`,
  pendingTasks: 'SELECT * FROM pendingTasks',
};

/** Reads from a damaged file what the doctor hasn't sent, as statements for a new one. */
export const rescue = async (damaged: Connection) => {
  const rows: Statement[] = [];
  try {
    for (const [table, sql] of Object.entries(ONLY_HERE))
      for (const row of await damaged.all([sql])) {
        const marks = Object.keys(row).map(() => '?');
        const insert = `INSERT OR IGNORE INTO ${table} (${Object.keys(row)}) VALUES (${marks})`;
        rows.push([insert, ...Object.values(row)]);
      }
    return { rows, isWhole: true };
  } catch {
    // Without its table the next one is worth nothing: a task needs its message, and all of it its doctor.
    return { rows, isWhole: false };
  }
};
