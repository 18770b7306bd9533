import { type TableName, tableOf, tables } from './tables';

/**
 * Extra fields of a new message's row: `next` is the id of the message that follows it directly.
 */
export type Mark = { isNew: true; next?: string };

const isStored = (id: string) =>
  `EXISTS (SELECT 1 FROM messages WHERE id = value ->> '${id}' AND cid = value ->> 'cid')`;

/**
 * Conditions for storing a row. Its channel must be stored. A new message must also join the stored
 * ones, so that there are no gaps; any other message only updates a stored one.
 */
const conditions: Partial<Record<TableName, string>> = {
  members: "value ->> 'cid' IN (SELECT cid FROM channels)",
  messages: `value ->> 'cid' IN (SELECT cid FROM channels)
    AND (${isStored('id')} OR value ->> 'isNew' AND (
      value ->> 'next' IS NULL OR ${isStored('next')}))`,
};

const versionOf = (row: string) =>
  `(${row}.updatedAt, coalesce(${row}.extraData ->> 'reply_count', 0))`;

/**
 * Which rows replace a stored one: the newer version, since what was requested earlier may come
 * later. Answers in its thread raise the count of a message, but not its time; so do new messages in
 * a read state. Who writes elsewhere under the id of a colleague's message doesn't replace it: the
 * earlier one stays.
 */
const guards: Partial<Record<TableName, string>> = {
  messages: `CASE messages.cid WHEN excluded.cid THEN ${versionOf('excluded')} >= ${versionOf('messages')}
    ELSE excluded.createdAt < messages.createdAt AND messages.extraData ->> 'status' IS NULL END`,
  reads: '(excluded.lastRead, excluded.unreadMessages) >= (reads.lastRead, reads.unreadMessages)',
};

/** Fields that are missing in a record stay as they are, but messages always come complete. */
const changeOf = (name: TableName, column: string) => {
  if (name === 'messages') return `${column} = excluded.${column}`;
  return column === 'extraData'
    ? 'extraData = json_patch(extraData, excluded.extraData)'
    : `${column} = coalesce(excluded.${column}, ${column})`;
};

/** One statement for any number of rows, passed as JSON */
const createUpsertQuery = (name: TableName) => {
  const { primaryKey, columns } = tableOf(name);
  const changes = columns
    .filter((column) => !primaryKey.includes(column))
    .map((column) => changeOf(name, column));
  return `INSERT INTO ${name} (${columns})
    SELECT ${columns.map((column) => `value ->> '${column}'`)} FROM json_each(?)
    WHERE ${conditions[name] ?? 'TRUE'}
    ON CONFLICT (${primaryKey}) DO UPDATE SET ${changes} WHERE ${guards[name] ?? 'TRUE'}`;
};

export const upserts = Object.fromEntries(
  Object.keys(tables).map((name) => [name, createUpsertQuery(name as TableName)]),
) as Record<TableName, string>;

/** The messages that were just stored, with the reactions that came with them */
const TAKEN = `json_each(?) AS taken JOIN messages
  ON messages.id = taken.value ->> 'id' AND messages.cid = taken.value ->> 'cid'
    AND messages.updatedAt = taken.value ->> 'updatedAt'`;

export const DELETE_REACTIONS = `DELETE FROM reactions WHERE messageId IN (SELECT messages.id FROM ${TAKEN})`;

export const INSERT_REACTIONS = `INSERT OR REPLACE INTO reactions (${tables.reactions.columns})
  SELECT ${tables.reactions.columns.map((column) => `reaction.value ->> '${column}'`)}
  FROM ${TAKEN}, json_each(taken.value, '$.reactions') AS reaction`;

/** Updates the copies of a changed message inside messages that quote it. */
export const RENEW_QUOTES = `UPDATE messages
  SET extraData = json_set(extraData, '$.quoted_message', json(changed.value))
  FROM json_each(?) AS changed
  WHERE extraData ->> 'quoted_message_id' = changed.value ->> 'id'
    AND +cid = changed.value ->> 'cid'
    AND changed.value ->> 'updated_at' >= extraData ->> '$.quoted_message.updated_at'`;
