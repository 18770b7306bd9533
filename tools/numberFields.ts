import { globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

// Lists the fields that hold a number, by the types of the records. Each script begins with it.

const api = join(import.meta.dirname, '../src/api');
const records = globSync(`${api}/records/*.ts`)
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');

/** The names that stand between `before` and one of `types` */
const namesOf = (before: string, types: string[], after: string) =>
  [...records.matchAll(new RegExp(`${before}(?:${types.join('|')})${after}`, 'gm'))].map(
    ([, name = '']) => name,
  );

const number = ['number', String.raw`-?\d+`];
const numberTypes = namesOf(String.raw`^export type (\w+) = `, number, String.raw`\b`);
const fields = namesOf(
  String.raw`(?:^ *|[{;] )(\w+)\??: `,
  [...number, ...numberTypes],
  String.raw`\b(?!\[)`,
);

/** A code is a text even where a record has a number: its zeros count. */
const names = new Set(fields);
names.delete('code');

const file = join(api, 'numberFields.json');
const text = `${JSON.stringify([...names].sort(), null, 2)}\n`;
if (readFileSync(file, 'utf8') !== text) writeFileSync(file, text);
