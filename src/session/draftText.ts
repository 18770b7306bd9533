import type { Draft } from './drafts';

/** Stands for what JSON lacks: a time, or a field that the doctor has emptied. */
type Special = { $time: number | null };

const toJson = (value: unknown): unknown => {
  if (value === undefined) return { $time: null } satisfies Special;
  if (value instanceof Date) return { $time: value.getTime() } satisfies Special;
  if (Array.isArray(value)) return value.map(toJson);
  return value && typeof value === 'object' ? mapFields(value, toJson) : value;
};

const fromJson = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(fromJson);
  if (!value || typeof value !== 'object') return value;
  if (!('$time' in value)) return mapFields(value, fromJson);
  const { $time } = value as Special;
  return $time === null ? undefined : new Date($time);
};

const mapFields = (record: object, convert: (value: unknown) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, convert(value)]));

/** A draft as a text that can be stored. */
export const draftText = {
  write: ({ parts, ...draft }: Draft) => JSON.stringify({ ...draft, parts: toJson([...parts]) }),
  read(text: string): Draft {
    const { parts, ...draft } = JSON.parse(text);
    return { ...draft, parts: new Map(fromJson(parts) as [string, unknown][]) };
  },
};
