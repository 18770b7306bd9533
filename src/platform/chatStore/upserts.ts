import { type TableName, tableOf, tables } from './tables';

/** What a row of a new message says beside its columns: which message comes right behind it */
export type Mark = { isNew: true; next?: string };

/**
 * Which rows are let in: those whose channel is here. Of messages, new ones that join those that are
 * here, so that none is missing in between; the others only change what is here.
 */
const conditions: Partial<Record<TableName, string>> = {
  members: "value ->> 'cid' IN (SELECT cid FROM channels)",
  messages: `value ->> 'cid' IN (SELECT cid FROM channels)
    AND (value ->> 'id' IN (SELECT id FROM messages) OR value ->> 'isNew' AND (
      value ->> 'next' IS NULL OR value ->> 'next' IN (SELECT id FROM messages)))`,
};

/** What is older may come late, with a page that was asked for before. */
const guards: Partial<Record<TableName, string>> = {
  messages: 'WHERE excluded.updatedAt >= messages.updatedAt',
  reads: 'WHERE excluded.lastRead >= reads.lastRead',
};

/** What a record doesn't say stays as it was. Only a message is always told as a whole. */
const changeOf = (name: TableName, column: string) =>
  column === 'extraData' && name !== 'messages'
    ? 'extraData = json_patch(extraData, excluded.extraData)'
    : `${column} = coalesce(excluded.${column}, ${column})`;

/** Takes any number of rows as JSON. */
const createUpsertQuery = (name: TableName) => {
  const { primaryKey, columns } = tableOf(name);
  const changes = columns
    .filter((column) => !primaryKey.includes(column))
    .map((column) => changeOf(name, column));
  return `INSERT INTO ${name} (${columns})
    SELECT ${columns.map((column) => `value ->> '${column}'`)} FROM json_each(?)
    WHERE ${conditions[name] ?? 'TRUE'}
    ON CONFLICT (${primaryKey}) DO UPDATE SET ${changes} ${guards[name] ?? ''}`;
};

export const upserts = Object.fromEntries(
  Object.keys(tables).map((name) => [name, createUpsertQuery(name as TableName)]),
) as Record<TableName, string>;

/** Messages whose row has just been taken, each with the reactions that it came with */
const TAKEN = `json_each(?) AS taken JOIN messages
  ON messages.id = taken.value ->> 'id' AND messages.updatedAt = taken.value ->> 'updatedAt'`;

export const DELETE_REACTIONS = `DELETE FROM reactions WHERE messageId IN (SELECT messages.id FROM ${TAKEN})`;

export const INSERT_REACTIONS = `INSERT OR REPLACE INTO reactions (${tables.reactions.columns})
  SELECT ${tables.reactions.columns.map((column) => `reaction.value ->> '${column}'`)}
  FROM ${TAKEN}, json_each(taken.value, '$.reactions') AS reaction`;

/** Whoever quotes a message that has changed quotes it as it is now. */
export const RENEW_QUOTES = `UPDATE messages
  SET extraData = json_set(extraData, '$.quoted_message', json(changed.value))
  FROM json_each(?) AS changed
  WHERE extraData ->> 'quoted_message_id' = changed.value ->> 'id'
    AND changed.value ->> 'updated_at' >= extraData ->> '$.quoted_message.updated_at'`;
