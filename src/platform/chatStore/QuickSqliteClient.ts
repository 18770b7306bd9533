import { atMostEvery } from '../../utils/atMostEvery';
import { taskQueue } from '../../utils/taskQueue';
import { wait } from '../../utils/wait';
import type { Connection, Database, DatabaseFile, Statement, WriteOptions } from './database';
import { migrations } from './migrations';
import { rescue } from './rescue';

const TRIES = 20;
const TRY_AGAIN_AFTER = 100;
/** In milliseconds: after a hopeless failure */
const PAUSE = 10_000;
const LOOK_AGAIN_AFTER = 3000;

/** Settings of each connection. Deleted content is overwritten in the file. */
const SETTINGS = `
  PRAGMA foreign_keys = ON;
  PRAGMA secure_delete = ON;
  PRAGMA cache_size = -32000`;

const messageOf = (failure: unknown) => (failure as Error | undefined)?.message ?? '';

/** A browser that has deleted the file under its open connection leaves one without tables. */
const isDamaged = (failure: unknown) =>
  /malformed|not a database|no such table/.test(messageOf(failure));

/** Waiting wouldn't help: there is no room, or the browser doesn't let this page have a file. */
const isHopeless = (failure: unknown) =>
  /disk I\/O|is full|No space|quota/.test(messageOf(failure));

/** Carried out as a whole or not at all */
const inTransaction = async <Value>(connection: Connection, run: () => Promise<Value>) => {
  await connection.exec('BEGIN');
  try {
    const value = await run();
    await connection.exec('COMMIT');
    return value;
  } catch (failure) {
    // Some failures, a full phone for one, have ended it already.
    await connection.exec('ROLLBACK').catch(() => {});
    throw failure;
  }
};

const runAll = async (connection: Connection, batch: Statement[]) => {
  const rows = [];
  for (const statement of batch) rows.push(await connection.all(statement));
  return rows;
};

const versionOf = async (connection: Connection) => {
  const [row] = await connection.all(['PRAGMA user_version']);
  return Number(row?.user_version);
};

const OWNER = 'SELECT userId FROM userSyncStatus';

/**
 * A browser tab with a newer version of the app may have updated the file, and have unsent texts in
 * it.
 */
const isOfNewerApp = async (connection: Connection, version: number) =>
  Object.keys(migrations).every((known) => Number(known) < version) &&
  connection.all([OWNER]).then(
    () => true,
    () => false,
  );

/** By a number of its own, tabs recognise a file that has taken the place of an emptied one. */
const newNumber = () => `PRAGMA application_id = ${1 + Math.floor(Math.random() * 2 ** 30)}`;

/** All steps in one transaction: each costs time, and a doctor who signs in waits for his chats. */
const migrate = async (connection: Connection, version: number) => {
  const steps = Object.entries(migrations)
    .filter(([number]) => Number(number) > version)
    .map(([number, sql]) => `${sql}; PRAGMA user_version = ${number}`);
  if (!version) steps.push(newNumber());
  if (steps.length > 0) await inTransaction(connection, () => connection.exec(steps.join(';')));
};

/** The one connection to the chats on the phone. Whatever is asked of it is done in turn. */
export class QuickSqliteClient implements Database {
  private readonly file: DatabaseFile;
  private connection?: Connection;
  private owner?: string;
  /** What could be read of a damaged file, until it is in the new one */
  private rescued: Statement[] = [];
  /** Not noted yet */
  private hasLost = false;
  private refusal?: { failure: unknown; time: number };
  private readonly inTurn = taskQueue();
  /** A file that was deleted under its connection mostly seems to work on. */
  private readonly lookSoon = atMostEvery(LOOK_AGAIN_AFTER, () => {
    this.inTurn(() => this.replaceIfGone()).catch(() => {});
  });

  constructor(file: DatabaseFile) {
    this.file = file;
  }

  initializeDatabase(userId: string) {
    return this.inTurn(async () => {
      const connection = await this.openDB();
      if (this.owner && this.owner !== userId) await this.removeFile();
      // Found later, nobody would tell him that something he hasn't sent is gone.
      else if (isDamaged((await rescue(connection)).failure)) await this.beginAnew(connection);
      this.hasLost ||= !this.owner && (await this.file.owner.read()) === userId;
      await this.own(userId);
      this.file.owner.note(userId).catch(() => {});
      return this.hasLost || (await this.file.loss.read()) === userId;
    });
  }

  executeSqlBatch(userId: string, batch: Statement[], options?: WriteOptions) {
    return this.inTurn(async () => {
      await this.openDB();
      if (this.owner !== userId) throw new Error('The chats on this phone are of somebody else');
      try {
        return await this.run(batch);
      } catch (failure) {
        if (!isDamaged(failure) && !(await this.file.isGone?.())) throw failure;
        await this.replace(await this.openDB(), userId);
        return this.run(batch);
      } finally {
        if (this.file.isGone) this.lookSoon.call();
        // The doctor may leave the page as soon as he sees that it's stored.
        if (options?.lasts) await this.replaceIfGone();
      }
    });
  }

  deleteDatabase(userId: string) {
    return this.inTurn(async () => {
      await this.openDB().catch(() => {});
      if (!this.owner || this.owner === userId) await this.removeFile();
    });
  }

  private async run(batch: Statement[]) {
    const connection = await this.openDB();
    const run = () => runAll(connection, batch);
    return batch.length > 1 ? inTransaction(connection, run) : run();
  }

  private async own(userId: string) {
    await this.run([['INSERT OR IGNORE INTO userSyncStatus (userId) VALUES (?)', userId]]);
    this.owner = userId;
    if (!this.hasLost) return;
    const forget = () => {
      this.hasLost = false;
    };
    await this.file.loss.note(userId).then(forget, () => {});
  }

  /** In a browser, the tab that owned the file before may not have released it yet. */
  private async openDB() {
    const { refusal } = this;
    if (refusal && Date.now() - refusal.time < PAUSE) throw refusal.failure;
    for (let tries = 1; !this.connection; tries += 1) {
      try {
        this.connection = await this.prepare();
      } catch (failure) {
        if (isHopeless(failure)) this.refusal = { failure, time: Date.now() };
        if (tries === TRIES || isHopeless(failure)) throw failure;
        if (isDamaged(failure)) await this.beginAnew(await this.file.open());
        else await wait(TRY_AGAIN_AFTER);
      }
    }
    return this.connection;
  }

  private async prepare(): Promise<Connection> {
    const connection = await this.file.open();
    try {
      const version = await versionOf(connection);
      const isOurs = !version || migrations[version] || (await isOfNewerApp(connection, version));
      if (!isOurs) throw new Error('This is not a database of this app');
      await migrate(connection, version);
      await this.restore(connection);
      await connection.exec(SETTINGS);
      const [owner] = await connection.all([OWNER]);
      this.owner = owner?.userId as string | undefined;
      return connection;
    } catch (failure) {
      await connection.close().catch(() => {});
      throw failure;
    }
  }

  private async restore(connection: Connection) {
    const { rescued } = this;
    if (rescued.length === 0) return;
    try {
      await inTransaction(connection, () => runAll(connection, rescued));
    } catch (failure) {
      if (isHopeless(failure)) throw failure;
      this.hasLost = true;
    }
    this.rescued = [];
  }

  private async replaceIfGone() {
    const { connection, owner } = this;
    if (connection && owner && (await this.file.isGone?.())) await this.replace(connection, owner);
  }

  private async replace(damaged: Connection, owner: string) {
    await this.beginAnew(damaged);
    await this.own(owner);
  }

  /** In place of a damaged file; what the doctor hasn't sent comes along if it can be read. */
  private async beginAnew(damaged: Connection) {
    const { rows, failure } = await rescue(damaged);
    this.rescued.push(...rows);
    this.hasLost ||= !!failure;
    await damaged.close().catch(() => {});
    await this.removeFile({ keepsCopies: true });
  }

  private async removeFile(options?: { keepsCopies: boolean }) {
    const { owner, loss } = this.file;
    if (!options?.keepsCopies)
      await Promise.all([owner.note(null), loss.note(null)]).catch(() => {});
    await this.connection?.close().catch(() => {});
    this.connection = undefined;
    this.owner = undefined;
    await this.file.remove(options);
  }
}
