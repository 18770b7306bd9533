/*
 * Keeps the chats in an SQLite file on the phone, and two notes in AsyncStorage, outside that
 * file, so that they outlast its removal. Each query prepares a statement of its own and releases
 * it afterwards, whether it worked or not.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { defaultDatabaseDirectory, deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import type { Connection, DatabaseFile } from './database';
import { keptFolder } from './keptFolder';

const NAME = 'chat.db';

/** iOS shows the folder "Documents" to everybody who holds the phone. */
const folder = String(defaultDatabaseDirectory).replace(
  '/Documents/',
  '/Library/Application Support/',
);

export const open = async (): Promise<Connection> => {
  const database = await openDatabaseAsync(NAME, {}, folder);
  return {
    async all([sql, ...values]) {
      const statement = await database.prepareAsync(sql);
      try {
        const result = await statement.executeAsync<Record<string, string>>(values);
        // Without this `await`, `finally` would release the statement while its rows are still
        // being read.
        return await result.getAllAsync();
      } finally {
        // Its own failure would hide the cause.
        await statement.finalizeAsync().catch(() => {});
      }
    },
    exec: (sql) => database.execAsync(sql),
    close: () => database.closeAsync(),
  };
};

/**
 * Without options the kept files go too. If clearing them fails, the database is deleted all the
 * same.
 */
export const remove: DatabaseFile['remove'] = async ({ keepsCopies } = { keepsCopies: false }) => {
  if (!keepsCopies) await keptFolder.clear().catch(() => {});
  await deleteDatabaseAsync(NAME, folder);
};

const noteAt = (key: string): DatabaseFile['owner'] => ({
  read: () => AsyncStorage.getItem(key),
  note: (userId) => (userId ? AsyncStorage.setItem(key, userId) : AsyncStorage.removeItem(key)),
});

export const owner = noteAt('storedChatsOwner');
export const loss = noteAt('lostChatsOwner');
