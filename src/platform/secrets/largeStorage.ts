/*
 * Keeps text values by name in one SQLite table. Each method awaits the `database` loader, which
 * opens the file and creates the table if needed, then runs one statement with bound parameters.
 * Behind `keyStorage` the values arrive sealed, but the names are stored as they are.
 */
import { loadOnce } from '../../utils/loadOnce';
import type { KeyValueStorage } from './sealed';

const database = loadOnce(async () => {
  const { defaultDatabaseDirectory, openDatabaseAsync } = await import('expo-sqlite');
  // iOS shows the folder "Documents" to everybody who holds the phone.
  const folder = String(defaultDatabaseDirectory).replace(
    '/Documents/',
    '/Library/Application Support/',
  );
  const database = await openDatabaseAsync('keys.db', {}, folder);
  // What is deleted can't be found in the file any more.
  await database.execAsync(`
    PRAGMA secure_delete = ON;
    CREATE TABLE IF NOT EXISTS entries (name TEXT PRIMARY KEY, value TEXT NOT NULL)`);
  return database;
});

/** Key-value storage without a limit */
export const largeStorage: KeyValueStorage = {
  async getItem(key) {
    const found = await (await database()).getFirstAsync<{ value: string }>(
      'SELECT value FROM entries WHERE name = ?',
      key,
    );
    // `sealed` looks into its memory only on exactly `null`, so a missing row must not come out as
    // `undefined`.
    return found?.value ?? null;
  },
  async setItem(key, value) {
    await (await database()).runAsync('INSERT OR REPLACE INTO entries VALUES (?, ?)', key, value);
  },
  async removeItem(key) {
    await (await database()).runAsync('DELETE FROM entries WHERE name = ?', key);
  },
  async removeAll(beginning) {
    // Compares the start literally, so `_` and `%` in a name are no wildcards as with `LIKE`: `a_`
    // finds `a_1` but not `ab1`.
    const sql = 'DELETE FROM entries WHERE substr(name, 1, length(?1)) = ?1';
    await (await database()).runAsync(sql, beginning);
  },
  async getAll(beginning) {
    const sql = 'SELECT value FROM entries WHERE substr(name, 1, length(?1)) = ?1';
    const found = await (await database()).getAllAsync<{ value: string }>(sql, beginning);
    return found.map(({ value }) => value);
  },
};
