/*
 * Carries out the app's file operations on real files in the phone's folders. Entries hold a
 * `file:` address and work out the path from it at each use, so a move needs to change only the
 * address. Files and folders share moving, copying and deleting through `Entry`, and an open file
 * keeps its own handle and position. Many operations come both at once and as promises, the latter
 * calling the former.
 */
import {
  appendFileSync,
  closeSync,
  cpSync,
  existsSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import mime from 'mime';
import { SharedObject } from './Emitter.ts';
import type { NativeHost } from './records.ts';

type Placing = { overwrite?: boolean };
type Creating = Placing & { intermediates?: boolean; idempotent?: boolean };
type Writing = { append?: boolean; encoding?: 'utf8' | 'base64' };

const addressOf = (path: string) => pathToFileURL(path).href;

class Entry extends SharedObject {
  uri: string;
  constructor(uri: string) {
    super();
    this.uri = String(uri);
  }
  get path() {
    return fileURLToPath(this.uri.replace(/\/$/, ''));
  }
  get exists() {
    return existsSync(this.path);
  }
  get isFolder() {
    return false;
  }
  validatePath() {
    if (!this.uri.startsWith('file:///')) throw new Error(`No address of a file: ${this.uri}`);
  }
  /**
   * Without `force`, so deleting what doesn't exist throws.
   */
  delete() {
    rmSync(this.path, { recursive: true });
  }
  /**
   * Finds where a copy or move ends: `a.pdf` goes to `docs/a.pdf` if the target is the existing
   * folder `docs`, otherwise to the target's own path. What already stands there is an error
   * unless `overwrite` is set.
   */
  placeAt(target: Entry, { overwrite = false }: Placing = {}) {
    const isInside = target.isFolder && target.exists;
    const to = isInside ? join(target.path, basename(this.path)) : target.path;
    if (existsSync(to) && !overwrite) throw new Error('Destination already exists');
    return to;
  }
  copySync(target: Entry, options?: Placing) {
    cpSync(this.path, this.placeAt(target, options), { recursive: true });
  }
  moveSync(target: Entry, options?: Placing) {
    const to = this.placeAt(target, options);
    renameSync(this.path, to);
    // The entry follows its file, so later calls on the same object reach the new place.
    this.uri = addressOf(to);
  }
  async copy(target: Entry, options?: Placing) {
    this.copySync(target, options);
  }
  async move(target: Entry, options?: Placing) {
    this.moveSync(target, options);
  }
  rename(name: string) {
    const to = join(dirname(this.path), name);
    renameSync(this.path, to);
    this.uri = addressOf(to);
  }
}

class FileSystemDirectory extends Entry {
  override get isFolder() {
    return true;
  }
  get size() {
    return 0;
  }
  info() {
    return { exists: this.exists, uri: this.uri };
  }
  create({ intermediates = false, idempotent = false }: Creating = {}) {
    // An existing folder is accepted only with `idempotent`, and missing parents are made only
    // with `intermediates`.
    if (!(idempotent && this.exists)) mkdirSync(this.path, { recursive: intermediates });
  }
  listAsRecords() {
    return readdirSync(this.path, { withFileTypes: true }).map((entry) => ({
      isDirectory: entry.isDirectory(),
      uri: addressOf(join(this.path, entry.name)),
    }));
  }
}

class OpenFile extends SharedObject {
  readonly #file: number;
  offset = 0;
  constructor(path: string) {
    super();
    // `r+` reads and writes but doesn't create: the file must exist.
    this.#file = openSync(path, 'r+');
  }
  /**
   * Reads and writes share `offset`. With 10 bytes left, asking for 64 returns 10 and moves on by
   * 10; at the end of the file the answer is an empty array.
   */
  async readBytes(length: number) {
    const bytes = new Uint8Array(length);
    const count = readSync(this.#file, bytes, 0, length, this.offset);
    this.offset += count;
    return bytes.slice(0, count);
  }
  async writeBytes(bytes: Uint8Array) {
    this.offset += writeSync(this.#file, bytes, 0, bytes.length, this.offset);
  }
  close() {
    closeSync(this.#file);
  }
}

class FileSystemFile extends Entry {
  open() {
    return new OpenFile(this.path);
  }
  get size() {
    return this.exists ? statSync(this.path).size : 0;
  }
  /** Android knows none by a name with blanks or accents. */
  get type() {
    // `scan-1.pdf` gives `application/pdf`, `Kết quả.pdf` gives null, and `preview` then throws
    // unless the caller names a type.
    return /^[\w.()%-]+$/.test(basename(this.path)) ? mime.getType(this.uri) : null;
  }
  get contentUri() {
    return `content://${this.path}`;
  }
  get modificationTime() {
    return this.exists ? statSync(this.path).mtimeMs : null;
  }
  get creationTime() {
    return this.modificationTime;
  }
  get lastModified() {
    return this.modificationTime;
  }
  info() {
    return { exists: this.exists, uri: this.uri, size: this.size };
  }
  /**
   * With `overwrite` an existing file is emptied, not kept.
   */
  create({ intermediates = false, overwrite = false }: Creating = {}) {
    if (this.exists && !overwrite) throw new Error('File already exists');
    if (intermediates) mkdirSync(dirname(this.path), { recursive: true });
    writeFileSync(this.path, '');
  }
  writeSync(content: string | Uint8Array, { append = false, encoding }: Writing = {}) {
    // `encoding` says how to read a string, as UTF-8 if none is given; bytes are written as they
    // are.
    const bytes = typeof content === 'string' ? Buffer.from(content, encoding) : content;
    if (append) appendFileSync(this.path, bytes);
    else writeFileSync(this.path, bytes);
  }
  async write(content: string | Uint8Array, options?: Writing) {
    this.writeSync(content, options);
  }
  textSync() {
    return readFileSync(this.path, 'utf8');
  }
  async text() {
    return this.textSync();
  }
  base64Sync() {
    return readFileSync(this.path, 'base64');
  }
  async base64() {
    return this.base64Sync();
  }
  bytesSync() {
    return new Uint8Array(readFileSync(this.path));
  }
  async bytes() {
    return this.bytesSync();
  }
  async canPreview() {
    return true;
  }
  async preview({ mimeType = this.type }: { mimeType?: string | null } = {}) {
    if (!mimeType) throw new Error('No app shows this');
  }
}

/** `expo-file-system` on Node's own files */
export const files = ({ phone }: NativeHost) => {
  // Makes the folder as soon as the modules are set up, so the app can write there at once. The
  // closing slash lets it append a file name to the address.
  const folder = (name: string) => {
    const path = phone.place(name);
    mkdirSync(path, { recursive: true });
    return `${addressOf(path)}/`;
  };
  return {
    FileSystem: {
      documentDirectory: folder('files'),
      cacheDirectory: folder('cache'),
      bundleDirectory: folder('bundle'),
      totalDiskSpace: 64e9,
      availableDiskSpace: 32e9,
      FileSystemDirectory,
      FileSystemFile,
      info(uri: string) {
        const path = fileURLToPath(uri);
        const exists = existsSync(path);
        return { exists, isDirectory: exists ? statSync(path).isDirectory() : null };
      },
      async downloadFileAsync(url: string, to: Entry, { idempotent = false }: Creating = {}) {
        const reply = await phone.fetch(url);
        if (!reply.ok) throw new Error(`Unable to download a file: ${reply.status}`);
        // Into a folder the file goes under the last part of the address's path, without its
        // query: `/a/b.pdf?x=1` is saved as `b.pdf`.
        const place = to.isFolder ? join(to.path, basename(new URL(url).pathname)) : to.path;
        // Here `idempotent` is what allows an existing file to be written over.
        if (existsSync(place) && !idempotent) throw new Error('Destination already exists');
        writeFileSync(place, Buffer.from(await reply.arrayBuffer()));
        return addressOf(place);
      },
    },
  };
};
