/*
 * Answers requests for one folder out of memory. The handler that createFileServer returns maps a
 * path to a file, loads it on first use and sends it, its Brotli copy or a bare 304. It resolves
 * to false, with nothing sent, when the path leaves the folder or can't be read. What was loaded
 * stays until the process ends, so later changes on disk aren't seen.
 */
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { decoded } from './router.ts';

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

/**
 * Such a name has to change with the content: its file may stay in a browser for a year without
 * being asked for again.
 */
const HASHED_NAME = /[.-][0-9a-f]{32}\./;

/** Other sites' pages may neither show the app in a frame nor keep hold of a tab in which they open it. */
const APART = {
  'Content-Security-Policy': "frame-ancestors 'self'",
  'Cross-Origin-Opener-Policy': 'same-origin-allow-popups',
};

type StoredFile = { content: Buffer; packed?: Buffer; etag: string };

/** Serves the files below `folder`, with the packed copy if there is one; each is read once. */
export const createFileServer = (folder: string) => {
  // Holds promises, so requests that come while a file is still being read share that one read.
  const files = new Map<string, Promise<StoredFile | undefined>>();

  const load = async (path: string): Promise<StoredFile | undefined> => {
    try {
      const content = await readFile(path);
      const packed = await readFile(`${path}.br`).catch(() => undefined);
      const etag = `"${createHash('sha256').update(content).digest('hex').slice(0, 16)}"`;
      return { content, packed, etag };
    } catch {
      return undefined;
    }
  };

  return async (path: string, request: IncomingMessage, response: ServerResponse) => {
    const full = normalize(join(folder, decoded(path)));
    // The separator matters: below /srv/app, the path ../app2/x becomes /srv/app2/x, which starts
    // with /srv/app but not with /srv/app/.
    if (!full.startsWith(folder + sep)) return false;
    const pending = files.get(full) ?? load(full);
    files.set(full, pending);
    const file = await pending;
    if (!file) {
      // A failed read is forgotten, so a file that appears later can still be found.
      files.delete(full);
      return false;
    }
    response.setHeader('Content-Type', typeOf(full));
    if (extname(full) === '.html') response.setHeaders(new Map(Object.entries(APART)));
    response.setHeader('ETag', file.etag);
    response.setHeader(
      'Cache-Control',
      HASHED_NAME.test(full) ? 'public, max-age=31536000, immutable' : 'no-cache',
    );
    if (request.headers['if-none-match'] === file.etag) {
      response.writeHead(304).end();
      return true;
    }
    // A missing header becomes the text undefined, which doesn't contain br as a word.
    const acceptsPacked = /\bbr\b/.test(String(request.headers['accept-encoding']));
    if (file.packed && acceptsPacked) {
      response.setHeader('Content-Encoding', 'br');
      response.end(file.packed);
    } else response.end(file.content);
    return true;
  };
};
