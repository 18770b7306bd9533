import { crc32 } from 'node:zlib';

/** Each in so many bytes */
const numbers = (size: 2 | 4, ...values: number[]) =>
  Buffer.concat(
    values.map((value) => {
      const bytes = Buffer.alloc(size);
      bytes.writeUIntLE(value, 0, size);
      return bytes;
    }),
  );

/** 1 January 2024 */
const DATE = 0x5821;
/** Names are in UTF-8. */
const FLAGS = 0x0800;

/** Packs files without pressing them together. */
export const zipOf = (files: Record<string, string | Uint8Array>) => {
  const bodies: Buffer[] = [];
  const directory: Buffer[] = [];
  let place = 0;
  for (const [path, text] of Object.entries(files)) {
    const name = Buffer.from(path);
    const content = Buffer.from(text);
    const size = content.length;
    const about = Buffer.concat([
      numbers(2, 20, FLAGS, 0, 0, DATE),
      numbers(4, crc32(content), size, size),
      numbers(2, name.length, 0),
    ]);
    const body = Buffer.concat([numbers(4, 0x04034b50), about, name, content]);
    directory.push(
      numbers(4, 0x02014b50),
      numbers(2, 20),
      about,
      numbers(2, 0, 0, 0),
      numbers(4, 0, place),
      name,
    );
    bodies.push(body);
    place += body.length;
  }
  const listed = Buffer.concat(directory);
  const count = bodies.length;
  return Buffer.concat([
    ...bodies,
    listed,
    numbers(4, 0x06054b50),
    numbers(2, 0, 0, count, count),
    numbers(4, listed.length, place),
    numbers(2, 0),
  ]);
};
