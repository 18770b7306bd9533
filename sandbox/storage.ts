import { randomBytes } from 'node:crypto';
import { basename, extname } from 'node:path';
import { hasExpired, readToken, signToken } from './jwt.ts';
import { drawPicture } from './papers/portraits.ts';
import { addressOf, type Call, open, Page, Reply, type Requests, refusal } from './router.ts';
import { typeOf } from './staticFiles.ts';

/** The bytes of a file, or what makes them when somebody first asks for it. */
export type Content = Uint8Array | (() => Uint8Array | Promise<Uint8Array>);

type StoredFile = { content: Content; type: string };

const files = new Map<string, StoredFile>();

/** Puts a file at its stored path, served below `storage/`. Its kind shows in its ending. */
export const addFile = (path: string, content: Content, type = '') => {
  files.set(path, { content, type: type || typeOf(path) });
  return path;
};

/** For patients' files. Whoever has the address of a file can open it, so nobody may guess theirs. */
export const secretPath = (folder: string, name: string) =>
  `${folder}/${randomBytes(12).toString('hex')}/${name}`;

const pages = new Set<string>();

/** The same for a page of the platform's own. Pages among the other files are only ever saved. */
export const addPage = (path: string, content: Content) => {
  pages.add(path);
  return addFile(path, content, 'text/html; charset=utf-8');
};

export const hasFile = (path: string) => files.has(path);

/** Lists that are still open lead there: no other file may stand in its place. */
const formerPaths = new Set<string>();

export const removeFile = (path: string) => {
  files.delete(path);
  formerPaths.add(path);
};

export const isTaken = (path: string) => hasFile(path) || formerPaths.has(path);

/** Keeps an uploaded file and gives its stored path. */
export const storeFile = async (file: File, folder = 'uploads') => {
  const name = `${randomBytes(8).toString('hex')}${extname(file.name).toLowerCase()}`;
  const content = new Uint8Array(await file.arrayBuffer());
  return addFile(`${folder}/${name}`, content, file.type);
};

type Guard = (call: Call, path: string) => void;

const guards = new Map<string, Guard>();

/** Files below this folder open by a link only, which `check` refuses to whoever has no right to it. */
export const guardFolder = (folder: string, check: Guard) => guards.set(folder, check);

const guardOf = (path: string) =>
  [...guards].find(([folder]) => path.startsWith(`${folder}/`))?.[1];

/** In seconds: how long a link works. */
const LINK_LIFE = 300;

/** By the file's own name at the end the app tells how to show it. */
const linkTo = (path: string) =>
  `api/core/v1/uploads/files/${signToken({ path }, LINK_LIFE)}/${encodeURIComponent(basename(path))}`;

/** No patient is in these. Of all others, nothing may stay in the browser of a ward's computer. */
const WITHOUT_PATIENTS = /^(avatars|logos|products)\//;

const answerWith = async (file: StoredFile, caching: string, Kind = Reply) => {
  if (typeof file.content === 'function') file.content = await file.content();
  return new Kind(200, file.content, { 'Content-Type': file.type, 'Cache-Control': caching });
};

export const storageRequests: Requests = {
  /** A link to a file by its key, which is its stored path. */
  'POST api/core/v1/uploads/s3-get-rc-presigned': (call) => {
    const path = String(call.body.fileName);
    guardOf(path)?.(call, path);
    if (!files.has(path)) throw refusal(404, { message: 'No such file' });
    return { data: addressOf(call.request, linkTo(path)) };
  },
  'GET api/core/v1/uploads/files/:token/:name': open(({ params }) => {
    const claims = readToken(params.token);
    if (!claims || hasExpired(claims)) throw refusal(403, { message: 'The link has run out' });
    const file = files.get(String(claims.path));
    if (!file) throw refusal(404, { message: 'The file is gone' });
    return answerWith(file, 'no-store');
  }),
  'GET storage/*path': open(({ params: { path = '' } }) => {
    if (guardOf(path)) throw refusal(403, { message: 'This file opens by a link only' });
    const picture = files.has(path) ? undefined : drawPicture(path);
    const file = files.get(path) ?? (picture && { content: picture, type: 'image/png' });
    if (!file) throw refusal(404, { message: `No file ${path}` });
    const caching = WITHOUT_PATIENTS.test(path) ? 'public, max-age=86400' : 'no-store';
    return answerWith(file, caching, pages.has(path) ? Page : Reply);
  }),
};
