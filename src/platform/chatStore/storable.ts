import { isTooNested } from '../../utils/isTooNested';
import type { Row } from './database';
import { type TableName, tableOf, tables } from './tables';

type Kind = 'json' | 'time' | 'flag';
type Fields = Record<string, unknown>;

const namesOf = (kind: Kind, names: string) => names.split(' ').map((name) => [name, kind]);

/**
 * Columns whose values are converted (dates, booleans, JSON); all others are stored as they are.
 */
const kinds: Record<string, Kind> = Object.fromEntries([
  ...namesOf('json', 'attachments config invites ownCapabilities reactionCounts truncatedBy'),
  ...namesOf('time', 'createdAt updatedAt deletedAt lastMessageAt truncatedAt lastRead lastActive'),
  ...namesOf('time', 'inviteAcceptedAt inviteRejectedAt'),
  ...namesOf('flag', 'autoTranslationEnabled banned disabled frozen hidden invited isModerator'),
  ...namesOf('flag', 'muted online shadowBanned'),
]);

/** `createdAt` holds `created_at`. */
const fieldOf = (column: string) =>
  column.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

const layoutOf = (name: TableName) => {
  const { columns, elsewhere = [] } = tableOf(name);
  const own = columns
    .filter((column) => column !== 'extraData')
    .map((column) => ({ column, field: fieldOf(column), kind: kinds[column] }));
  const named = new Set([...elsewhere, ...own.map(({ field }) => field)]);
  return { own, named, hasExtraData: own.length < columns.length };
};

const layouts = Object.fromEntries(
  Object.keys(tables).map((name) => [name, layoutOf(name as TableName)]),
) as Record<TableName, ReturnType<typeof layoutOf>>;

/** All dates are stored in the same format, so that they can be sorted; '' for an invalid one. */
export const mapDateTimeToStorable = (time: unknown) => {
  const date = new Date(time ? (time as string) : Number.NaN);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString();
};

const toColumn = (value: unknown, kind?: Kind) => {
  if (kind === 'time') return mapDateTimeToStorable(value);
  return kind === 'json' && value !== null ? JSON.stringify(value) : value;
};

const fromColumn = (value: unknown, kind?: Kind) => {
  if (kind === 'flag') return !!value;
  return kind === 'json' ? JSON.parse(value as string) : value;
};

/** A record as a row of its table. What the record doesn't say, or can't be stored, is left out. */
export const toStorable = (name: TableName, record: object) => {
  const { own, named, hasExtraData } = layouts[name];
  const fields: Fields = {};
  for (const [field, value] of Object.entries(record))
    if (!isTooNested(value)) fields[field] = value;
  const row: Fields = {};
  for (const { column, field, kind } of own)
    if (fields[field] !== undefined) row[column] = toColumn(fields[field], kind);
  if (hasExtraData) {
    const others: Fields = {};
    for (const field in fields) if (!named.has(field)) others[field] = fields[field];
    row.extraData = JSON.stringify(others);
  }
  return row;
};

/** The record that was stored as this row */
export const fromStorable = <Stored>(name: TableName, row: Row) => {
  const record: Fields = {};
  for (const { column, field, kind } of layouts[name].own)
    if (row[column] !== null) record[field] = fromColumn(row[column], kind);
  const others = row.extraData ? JSON.parse(row.extraData as string) : {};
  return { ...record, ...others } as Stored;
};
