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

export type DatabaseFile = { open(): Promise<Connection>; remove(): Promise<void> };

/** What `lasts` is written in any case, even if the app ends before the file is open. */
export type WriteOptions = { lasts: boolean };

/** The file as the store of a doctor uses it */
export type Database = {
  /** Makes the file this doctor's. What another one has left in it is gone then. */
  initializeDatabase(userId: string): Promise<void>;
  /** All statements are carried out, or none of them. Fails once the file is no longer his. */
  executeSqlBatch(userId: string, batch: Statement[], options?: WriteOptions): Promise<Row[][]>;
  /** Unless it is another doctor's by now */
  deleteDatabase(userId: string): Promise<void>;
  /** In a browser: to the doctor's other tabs */
  tellTabs?(userId: string, event: ChatEvent): void;
  hearTabs?(userId: string, hear: (event: ChatEvent) => void): void;
};
