import { createHash } from 'node:crypto';
import { readFile, rename, writeFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { decoded } from './router.ts';

const compress = promisify(brotliCompress);
const options = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.docx': 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpeg': 'image/jpeg',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.webm': 'video/webm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.xls': 'application/vnd.ms-excel',
};

export const typeOf = (path: string) =>
  TYPES[extname(path).toLowerCase()] ?? 'application/octet-stream';

const COMPRESSED = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf', '.wasm']);
const HASHED_NAME = /[.-][0-9a-f]{32}\./;

/** Takes seconds for the whole app, so the next server finds it done; a hashed name never changes. */
const pack = async (path: string, content: Buffer) => {
  if (!HASHED_NAME.test(path)) return compress(content, options);
  const stored = `${path}.br`;
  try {
    return await readFile(stored);
  } catch {
    const packed = await compress(content, options);
    const unfinished = `${stored}.${process.pid}`;
    await writeFile(unfinished, packed)
      .then(() => rename(unfinished, stored))
      .catch(() => {});
    return packed;
  }
};

type StoredFile = { content: Buffer; packed?: Buffer; etag: string };

/** Serves the files below `folder`; each is read and compressed once. */
export const createFileServer = (folder: string) => {
  const files = new Map<string, Promise<StoredFile | undefined>>();

  const load = async (path: string): Promise<StoredFile | undefined> => {
    try {
      const content = await readFile(path);
      const packed = COMPRESSED.has(extname(path)) ? await pack(path, content) : undefined;
      const etag = `"${createHash('sha256').update(content).digest('hex').slice(0, 16)}"`;
      return { content, packed, etag };
    } catch {
      return undefined;
    }
  };

  return async (path: string, request: IncomingMessage, response: ServerResponse) => {
    const full = normalize(join(folder, decoded(path)));
    if (!full.startsWith(folder + sep)) return false;
    const pending = files.get(full) ?? load(full);
    files.set(full, pending);
    const file = await pending;
    if (!file) {
      files.delete(full);
      return false;
    }
    response.setHeader('Content-Type', typeOf(full));
    response.setHeader('ETag', file.etag);
    response.setHeader(
      'Cache-Control',
      HASHED_NAME.test(full) ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    if (request.headers['if-none-match'] === file.etag) {
      response.writeHead(304).end();
      return true;
    }
    const acceptsPacked = /\bbr\b/.test(String(request.headers['accept-encoding']));
    if (file.packed && acceptsPacked) {
      response.setHeader('Content-Encoding', 'br');
      response.end(file.packed);
    } else response.end(file.content);
    return true;
  };
};
