/*
 * Renders the pictures of `registry` and `elsewhere` to PNG or GIF files, then writes two
 * TypeScript modules of `require` calls and two JSON files of icon outlines. The loop over
 * `registry` fills `files` from key to path, and `writeKeys` reads that map, so the loop has to
 * run first. A clash of names or keys throws before the modules are written, but pictures saved up
 * to then stay on disk.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chatIcons } from './chatIcons.ts';
import { contractOnly } from './contractOnly.ts';
import type { Picture } from './drawing.ts';
import { letters } from './letters.ts';
import { elsewhere, registry } from './pictures.ts';
import { toGif, toPng } from './render.ts';

// Draws every picture of the app again and writes the registry of their keys.

const project = join(import.meta.dirname, '../..');
const written = new Set<string>();

/** Writes a picture and returns its path; `path` lacks the ending. */
const save = (path: string, picture: Picture) => {
  // Some disks take names that differ in case alone for one, and Android drops folders and endings.
  const resource = path.toLowerCase().replaceAll('/', '_');
  // The ending isn't compared: src/Image/a/b_c and src/Image/a_b/c both become src_image_a_b_c,
  // and a PNG and a GIF of one path would clash as well.
  if (written.has(resource)) throw new Error(`Two pictures would be one file: ${path}`);
  written.add(resource);
  const moving = 'frames' in picture;
  const file = `${path}.${moving ? 'gif' : 'png'}`;
  mkdirSync(dirname(join(project, file)), { recursive: true });
  writeFileSync(join(project, file), moving ? toGif(picture) : toPng(picture));
  return file;
};

const files = new Map<string, string>();
for (const [folder, pictures] of registry) {
  for (const [key, picture] of Object.entries(pictures)) {
    if (files.has(key)) throw new Error(`Two pictures have the key ${key}`);
    // A text takes the path of a key that is already in `files`, so both keys share one file and
    // the named key must come earlier.
    const file =
      typeof picture === 'string'
        ? files.get(picture)
        : save(join('src/Image', folder, key.toLowerCase()), picture);
    if (!file) throw new Error(`${key} names a picture that isn't drawn before it`);
    files.set(key, file);
  }
}
// These are saved for their files alone: they get no key and appear in neither module.
for (const [path, picture] of Object.entries(elsewhere)) save(path, picture);

const writeKeys = (
  name: string,
  about: string,
  file: string,
  isListed: (key: string) => boolean,
) => {
  // The modules lie in src/Image, so src/Image/a/down.png is required as './a/down.png'.
  const entries = [...files]
    .filter(([key]) => isListed(key))
    .map(([key, path]) => `  ${key}: require('./${path.slice('src/Image/'.length)}'),\n`);
  writeFileSync(
    join(project, `src/Image/${file}.ts`),
    `// Written by tools/pictures/draw.ts from its drawings: add and change pictures there.
import { registry } from './registry';

/** ${about} */
export const ${name} = registry({
${entries.join('')}});
`,
  );
};
writeKeys('Images', "The app's pictures by key.", 'Images', (key) => !contractOnly.has(key));
writeKeys(
  'otherImages',
  'For the contract alone: no screen shows these pictures.',
  'contractOnly',
  (key) => contractOnly.has(key),
);

for (const [name, outlines] of Object.entries({ outlines: chatIcons, letters: letters() })) {
  const file = join(project, `src/chat-kit/icons/${name}.json`);
  writeFileSync(file, `${JSON.stringify(outlines, null, 2)}\n`);
}

console.log(`${written.size} pictures, ${files.size} keys`);
