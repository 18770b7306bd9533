/*
 * Opens an SQLite file through Node's own module behind the same asynchronous interface as
 * elsewhere, with two notes in files beside it.
 */
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { DatabaseSync } from 'node:sqlite';
import type { DatabaseFile, Row } from './database';

const noteAt = (path: string): DatabaseFile['owner'] => ({
  read: async () => (existsSync(path) ? readFileSync(path, 'utf8') : null),
  note: async (userId) => writeFileSync(path, userId ?? ''),
});

/** For tests: a real SQLite file without a phone */
export const nodeFile = (path: string): DatabaseFile => ({
  async open() {
    const database = new DatabaseSync(path);
    return {
      all: async ([sql, ...values]) => database.prepare(sql).all(...values) as Row[],
      exec: async (sql) => database.exec(sql),
      close: async () => database.close(),
    };
  },
  // `force` lets a missing file pass without an error. Both notes stay, having paths of their own.
  remove: async () => rmSync(path, { force: true }),
  owner: noteAt(`${path}.owner`),
  loss: noteAt(`${path}.loss`),
});
