/*
 * Runs the app's SQL on real database files through Node's synchronous SQLite. A `NativeDatabase`
 * opens the file and fills a `NativeStatement` in `prepareSync`; `runSync` then executes it and
 * keeps the rows, which the other methods hand out. `withPromises` adds the Async twin of each
 * Sync method. Databases still in `open` are closed with the app.
 */
import { existsSync, mkdirSync, rmSync } from 'node:fs';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';
import type { NativeHost } from './records.ts';

type Kind = { prototype: object };
type Values = Record<string, SQLInputValue | boolean>;

/** Every method exists a second time, with a promise. */
const withPromises = <Made extends Kind>(kind: Made) => {
  // Class methods are not enumerable, so their names must be asked for this way.
  for (const name of Object.getOwnPropertyNames(kind.prototype)) {
    if (!name.endsWith('Sync')) continue;
    const run = Reflect.get(kind.prototype, name);
    Reflect.set(
      kind.prototype,
      name.replace(/Sync$/, 'Async'),
      async function (this: object, ...values: unknown[]) {
        // Called inside an async function, so an error that the Sync method throws becomes a
        // rejected promise.
        return run.apply(this, values);
      },
    );
  }
  return kind;
};

/** `expo-sqlite` on Node's own SQLite */
export const sqlite = ({ phone, onEnd }: NativeHost) => {
  const open = new Set<DatabaseSync>();
  onEnd(() => {
    for (const base of open) base.close();
  });

  class NativeDatabase {
    path: string;
    base?: DatabaseSync;
    constructor(path: string) {
      this.path = path;
    }
    initSync() {
      // A second call keeps the connection that is already open.
      if (this.base) return;
      this.base = new DatabaseSync(this.path);
      open.add(this.base);
    }
    get opened() {
      if (!this.base) throw new Error('The database is closed');
      return this.base;
    }
    isInTransactionSync() {
      return this.opened.isTransaction;
    }
    closeSync() {
      // Taken out of `open` so that the end of the app does not close it twice. Closing a closed
      // database throws, through `opened`.
      open.delete(this.opened);
      this.opened.close();
      this.base = undefined;
    }
    execSync(source: string) {
      this.opened.exec(source);
    }
    prepareSync(statement: NativeStatement, source: string) {
      statement.made = this.opened.prepare(source);
      // Rows come as lists of values in column order, without names.
      statement.made.setReturnArrays(true);
    }
  }

  class NativeStatement {
    made!: StatementSync;
    rows: unknown[] = [];

    runSync(_base: NativeDatabase, values: Values, blobs: Values, isList: boolean) {
      // SQLite has no booleans and Node refuses to bind them, so true becomes 1 and false 0.
      const entries = Object.entries({ ...values, ...blobs }).map(
        ([key, value]) => [key, typeof value === 'boolean' ? Number(value) : value] as const,
      );
      // Values and blobs share one numbering: values at 0 and 2 with a blob at 1 are bound as 0,
      // 1, 2.
      const inOrder = entries.toSorted(([a], [b]) => +a - +b).map(([, value]) => value);
      // A statement with result columns is read in full at once; another is only run.
      const isRead = this.made.columns().length > 0;
      const named = Object.fromEntries(entries);
      if (isRead) this.rows = isList ? this.made.all(...inOrder) : this.made.all(named);
      const { changes, lastInsertRowid } = isRead
        ? { changes: 0, lastInsertRowid: 0 }
        : isList
          ? this.made.run(...inOrder)
          : this.made.run(named);
      // The first row leaves `rows` here. Of three rows, `getAllSync` gives the other two.
      return {
        changes: Number(changes),
        lastInsertRowId: Number(lastInsertRowid),
        firstRowValues: this.rows.shift() ?? [],
      };
    }
    stepSync() {
      return this.rows.shift() ?? null;
    }
    getAllSync() {
      return this.rows.splice(0);
    }
    resetSync() {
      this.rows = [];
    }
    getColumnNamesSync() {
      return this.made.columns().map(({ name }) => name);
    }
    finalizeSync() {}
  }

  const defaultDatabaseDirectory = phone.place('databases');
  mkdirSync(defaultDatabaseDirectory, { recursive: true });
  return {
    ExpoSQLite: {
      defaultDatabaseDirectory,
      async ensureDatabasePathExistsAsync() {},
      ensureDatabasePathExistsSync() {},
      async deleteDatabaseAsync(path: string) {
        if (!existsSync(path)) throw new Error('Database not found');
        // `force` passes over side files that are not there, which is why the database itself is
        // checked before.
        for (const end of ['', '-wal', '-shm', '-journal']) rmSync(path + end, { force: true });
      },
      NativeDatabase: withPromises(NativeDatabase),
      NativeStatement: withPromises(NativeStatement),
    },
  };
};
