/*
 * Runs the SQLite client on real files, with a new temporary path for each test. `open` makes a
 * client for that path and a doctor, so a second call within a test acts as another tab or a
 * restart, and shows what has really reached the file. Failures come from damaging the file itself
 * or from wrapping `nodeFile` and replacing some of its methods. The tests share the imported
 * `migrations`, so whoever adds one has to delete it again.
 */
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { bringUpToDate } from './bringUpToDate';
import type { Connection } from './database';
import { forgetChats } from './forgetChats';
import { migrations } from './migrations';
import { nodeFile } from './nodeFile';
import { QuickSqliteClient } from './QuickSqliteClient';
import { type TableName, tables } from './tables';

let path = '';
beforeEach(() => {
  path = join(mkdtempSync(join(tmpdir(), 'chats-')), 'chat.db');
});

/**
 * The default file is made at each call, so it takes the path that `beforeEach` has just set.
 */
const open = async (userId = '1001', file = nodeFile(path)) => {
  const database = new QuickSqliteClient(file);
  await database.initializeDatabase(userId);
  // Sends a batch of one statement, whose rows are the first entry of the result.
  const run = async (sql: string, ...values: string[]) =>
    (await database.executeSqlBatch(userId, [[sql, ...values]]))[0];
  return { database, run };
};

const ADD = 'INSERT INTO channels (cid) VALUES (?)';
const COUNT = 'SELECT count(*) AS count FROM channels';

test('the file has the tables that records are mapped to, and keeps them for its doctor only', async () => {
  const { run } = await open();
  for (const name of Object.keys(tables) as TableName[]) {
    // Both lists are sorted, since only the names have to agree: a column missing on either side
    // fails.
    const found = await run(`SELECT name FROM pragma_table_info('${name}')`);
    expect(found?.map((column) => column.name).sort()).toEqual([...tables[name].columns].sort());
  }
  await run(ADD, 'a');
  const again = await open();
  expect(await again.run(COUNT)).toEqual([{ count: 1 }]);
  await expect(again.database.executeSqlBatch('1003', [[COUNT]])).rejects.toThrow('somebody else');

  // Opening the file for another doctor empties it: the count falls from 1 to 0.
  const next = await open('1003');
  expect(await next.run(COUNT)).toEqual([{ count: 0 }]);
  // The former doctor's id must not delete the file of the present one, so the next insert still
  // works.
  await next.database.deleteDatabase('1001');
  await next.run(ADD, 'b');
  await next.database.deleteDatabase('1003');
  await expect(next.run(COUNT)).rejects.toThrow('somebody else');
});

test('a sign-out leaves only what could not be sent, and that only for the same doctor', async () => {
  const first = await open();
  await first.run(
    "INSERT INTO pendingTasks (messageId, channelType, channelId) VALUES ('a', 'messaging', 'a')",
  );
  await first.run(ADD, 'messaging:a');
  await first.run(ADD, 'messaging:b');
  // The task's type and id make up 'messaging:a', so that channel stays with it, while
  // 'messaging:b' goes.
  await forgetChats(first.database, '1001');
  const again = await open();
  expect(await again.run('SELECT messageId FROM pendingTasks')).toEqual([{ messageId: 'a' }]);
  expect(await again.run('SELECT cid FROM channels')).toEqual([{ cid: 'messaging:a' }]);

  const next = await open('1003');
  expect(await next.run('SELECT messageId FROM pendingTasks')).toEqual([]);
  // He has left nothing unsent, so the file itself is removed.
  await forgetChats(next.database, '1003');
  expect(existsSync(path)).toBe(false);
});

test('a batch is written as a whole or not at all, and one after the other', async () => {
  const { database, run } = await open();
  // Not awaited, so that the next batch is handed over while this one is pending. The second 'a'
  // breaks the unique `cid` and must undo the first 'a' and 'b', or the next batch would fail on
  // its own 'a'.
  const broken = database.executeSqlBatch('1001', [
    [ADD, 'a'],
    [ADD, 'b'],
    [ADD, 'a'],
  ]);
  const next = database.executeSqlBatch('1001', [
    [ADD, 'a'],
    [ADD, 'c'],
  ]);
  await expect(broken).rejects.toThrow('UNIQUE constraint failed: channels.cid');
  await next;
  expect(await run('SELECT cid FROM channels')).toEqual([{ cid: 'a' }, { cid: 'c' }]);
});

test('a tab with a newer app writes through one that has the file open since before', async () => {
  // One above the highest number, so it counts as not yet applied.
  const next = Math.max(...Object.keys(migrations).map(Number)) + 1;
  const update = () => {
    migrations[next] = `
      ALTER TABLE pendingTasks ADD COLUMN note TEXT;
      CREATE INDEX index_notes ON pendingTasks (note)`;
  };
  const { database, run } = await open();
  await run(ADD, 'a');
  update();
  // SQLite refuses to add a column twice, so the second round passes only if it finds nothing left
  // to do.
  for (const _ of [1, 2]) await bringUpToDate((batch) => database.executeSqlBatch('1001', batch));
  await run("INSERT INTO pendingTasks (messageId, note) VALUES ('urgent', '')");

  // Now the code is older than the file, which must still open with its urgent task.
  delete migrations[next];
  const nextTab = await open();
  expect(await nextTab.run('SELECT messageId FROM pendingTasks')).toEqual([
    { messageId: 'urgent' },
  ]);
  update();
  // Channel 'a' is still there, so neither opening has begun the file anew.
  expect(await (await open()).run(COUNT)).toEqual([{ count: 1 }]);
  delete migrations[next];
});

test.each([
  ['something else', () => writeFileSync(path, 'This is no database. '.repeat(100))],
  [
    'the file of a later version',
    async () => {
      const connection = await nodeFile(path).open();
      await connection.exec('CREATE TABLE channels (cid INT); PRAGMA user_version = 99');
      await connection.close();
    },
  ],
])('%s is begun anew', async (_, prepare) => {
  await prepare();
  const { run } = await open();
  await run(ADD, 'a');
  expect(await run(COUNT)).toEqual([{ count: 1 }]);
});

test('a file that breaks later is begun anew with what was not sent, and one that is taken is waited for', async () => {
  const file = nodeFile(path);
  // The pattern matches only an empty statement, so nothing breaks yet. The count goes from 2 to 1
  // and 0, which both throw, and the third attempt at -1 opens the file.
  let [broken, isTaken] = [/^$/, 2];
  const { database, run } = await open('1001', {
    ...file,
    async open(): Promise<Connection> {
      isTaken -= 1;
      if (isTaken >= 0) throw new Error('No modification allowed');
      const connection = await file.open();
      return {
        ...connection,
        async all(statement) {
          // Thrown before the real connection is asked, so statements that don't match can still
          // read the old rows.
          if (broken.test(statement[0]))
            throw new Error('Error code 11: database disk image is malformed');
          return connection.all(statement);
        },
      };
    },
    async remove() {
      // The file that replaces the broken one works again.
      broken = /^$/;
      await file.remove();
    },
  });
  const unsent = "INSERT INTO messages (id, cid, extraData) VALUES (?, 'messaging:a', ?)";
  await run(ADD, 'messaging:a');
  await run(unsent, 'waiting', '{"status":"sending"}');
  await run(unsent, 'sent', '{}');
  // Only this insert breaks, so unsent messages can still be read and carried over. 'sent' has no
  // status and is left behind.
  broken = /INTO channels \(cid\) VALUES/;
  await run(ADD, 'messaging:b');
  expect(await run('SELECT id FROM messages')).toEqual([{ id: 'waiting' }]);
  // The insert that met the error is there too. 'messaging:a' came with the waiting message and
  // has got an id, which a plain insert leaves null.
  expect(await run('SELECT cid, id FROM channels')).toEqual([
    { cid: 'messaging:a', id: 'a' },
    { cid: 'messaging:b', id: null },
  ]);
  // Whatever was unsent could be saved, so there is no loss to tell him of.
  expect(await database.initializeDatabase('1001')).toBe(false);

  // Now the drafts can't be read either: the message is saved, but he has to hear of a loss.
  broken = /INTO channels \(cid\) VALUES|FROM drafts/;
  await run(ADD, 'messaging:c');
  expect(await run('SELECT id FROM messages')).toEqual([{ id: 'waiting' }]);
  // Also after a restart, and until he has read it.
  for (const next of [new QuickSqliteClient(file), database])
    expect(await next.initializeDatabase('1001')).toBe(true);
  await file.loss.note(null);

  // Every statement fails, so nothing can be carried over and only the new channel is left.
  broken = /./;
  await run(ADD, 'messaging:c');
  expect(await run('SELECT cid FROM channels')).toEqual([{ cid: 'messaging:c' }]);
  expect(await database.initializeDatabase('1001')).toBe(true);
  await file.loss.note(null);

  // At the next start he hears of it before anything else is read.
  broken = /FROM pendingTasks/;
  expect(await database.initializeDatabase('1001')).toBe(true);
  await file.loss.note(null);
  expect(await database.initializeDatabase('1001')).toBe(false);
});

test('a doctor whose file was emptied hears of it until he has read so, and nobody after a sign-out', async () => {
  const opens = (userId: string) =>
    new QuickSqliteClient(nodeFile(path)).initializeDatabase(userId);
  expect(await opens('1001')).toBe(false);
  // SQLite opens an empty file as an empty database without an error, so the loss has to be
  // noticed in another way.
  writeFileSync(path, '');
  // Asked twice, because being told once must not count as having read it.
  for (const _ of [1, 2]) expect(await opens('1001')).toBe(true);
  await nodeFile(path).loss.note(null);
  expect(await opens('1001')).toBe(false);
  writeFileSync(path, '');
  expect(await opens('1001')).toBe(true);
  // The notice is still unread here, and the sign-out has to clear it for him and for the next
  // doctor.
  await forgetChats(new QuickSqliteClient(nodeFile(path)), '1001');
  expect(await opens('1001')).toBe(false);
  expect(await opens('1003')).toBe(false);
});

test('what was not sent is in a new file after the browser has deleted the old one in an open tab', async () => {
  jest.useFakeTimers();
  const isGone = async () => !existsSync(path);
  const { run } = await open('1001', { ...nodeFile(path), isGone });
  const unsent = "INSERT INTO messages (id, cid, extraData) VALUES (?, 'messaging:a', ?)";
  await run(ADD, 'messaging:a');
  await run(unsent, 'before', '{"status":"failed"}');
  rmSync(path);
  // The system keeps a deleted file for whoever has it open.
  await run(unsent, 'after', '{"status":"failed"}');
  // Lets the client's delayed look find that the path is gone and move to a new file.
  await jest.runAllTimersAsync();
  expect(await run('SELECT id FROM messages')).toHaveLength(2);
  // A new connection goes by the path, so both rows must be in the new file and not just in the
  // deleted one.
  expect(await (await open()).run('SELECT id FROM messages')).toHaveLength(2);
  jest.useRealTimers();
});

test('what has to last is in a new file before the page may end, though the deleted one seems to work', async () => {
  jest.useFakeTimers();
  // Stands for a deleted file that still takes writes. `remove` switches to the real path, where
  // `open` looks afterwards.
  const deleted = nodeFile(`${path} deleted`);
  const file = nodeFile(path);
  let [isGone, current] = [false, deleted];
  const { database, run } = await open('1001', {
    ...file,
    open: () => current.open(),
    isGone: async () => isGone,
    async remove() {
      [isGone, current] = [false, file];
    },
  });
  // After the second one, the look that the first one has led to is over.
  for (const cid of ['a', 'b']) await run(ADD, cid);
  isGone = true;
  const draft = "INSERT INTO drafts (cid, threadId, content) VALUES ('a', '', 'Em mang')";
  // No timer is run after this, so with `lasts` the batch itself must find the file gone and write
  // the draft to the new one before it resolves.
  await database.executeSqlBatch('1001', [[draft]], { lasts: true });
  expect(await (await open()).run('SELECT content FROM drafts')).toEqual([{ content: 'Em mang' }]);
  jest.useRealTimers();
});
