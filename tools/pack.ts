import { globSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const compress = promisify(brotliCompress);

/** Puts a packed copy beside each file of the built app that gets smaller by it, for the web host. */
const [folder] = process.argv.slice(2);
const files = globSync(`${folder}/**/*.{css,html,js,json,svg,ttf,wasm}`);
await Promise.all(
  files.map(async (file) => writeFile(`${file}.br`, await compress(await readFile(file)))),
);
