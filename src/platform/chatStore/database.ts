import type { ChatEvent } from '../chat/records';

export type SqlValue = string | number | null;
export type Row = Record<string, SqlValue>;

/** SQL, and the values for its marks */
export type Statement = readonly [sql: string, ...values: SqlValue[]];

/** An open SQLite file, as the phone, the browser or a test has it */
export type Connection = {
  all(statement: Statement): Promise<Row[]>;
  /** Several statements without values */
  exec(sql: string): Promise<void>;
  close(): Promise<void>;
};

/** A doctor's id, noted outside of the file */
type Note = { read(): Promise<string | null>; note(userId: string | null): Promise<void> };

export type DatabaseFile = {
  open(): Promise<Connection>;
  /** Along with the copies of files that its messages wait for, unless they are to be kept. */
  remove(options?: { keepsCopies: boolean }): Promise<void>;
  /** Whose chats it has: a file that was emptied looks like a new one. */
  owner: Note;
  /** Who has yet to read that unsent messages of his may be lost */
  loss: Note;
  /** Browsers only: whether the doctor has had it deleted with the site's other data. */
  isGone?(): Promise<boolean>;
};

/** With `lasts`, the write isn't lost even if the app ends before the file is open. */
export type WriteOptions = { lasts: boolean };

/** The file as the store of a doctor uses it */
export type Database = {
  /**
   * Opens the file for this doctor, and deletes what another doctor has left there. Resolves with
   * whether the file was damaged or emptied, so that unsent messages may be lost, and he hasn't read so.
   */
  initializeDatabase(userId: string): Promise<boolean>;
  /**
   * Runs all statements in one transaction. Rejects if the file belongs to another doctor by now.
   */
  executeSqlBatch(userId: string, batch: Statement[], options?: WriteOptions): Promise<Row[][]>;
  /** Does nothing if the file belongs to another doctor by now. */
  deleteDatabase(userId: string): Promise<void>;
  /** Browsers only: passes an event to the doctor's other tabs. */
  tellTabs?(userId: string, event: ChatEvent): void;
  hearTabs?(userId: string, hear: (event: ChatEvent) => void): void;
};
