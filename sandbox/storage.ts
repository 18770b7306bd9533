import { randomBytes } from 'node:crypto';
import { extname } from 'node:path';
import { drawPicture } from './identity/portraits.ts';
import { open, Reply, type Requests, refusal } from './router.ts';

type StoredFile = { content: Uint8Array; type: string };

const files = new Map<string, StoredFile>();

/** Puts a file of the sample data at its stored path, served below `storage/`. */
export const addFile = (path: string, content: Uint8Array, type: string) => {
  files.set(path, { content, type });
  return path;
};

/** Keeps an uploaded file and gives its stored path. */
export const storeFile = async (file: File, folder = 'uploads') => {
  const name = `${randomBytes(8).toString('hex')}${extname(file.name).toLowerCase()}`;
  const content = new Uint8Array(await file.arrayBuffer());
  return addFile(`${folder}/${name}`, content, file.type || 'application/octet-stream');
};

export const storageRequests: Requests = {
  'GET storage/*path': open(({ params: { path = '' } }) => {
    const { content = drawPicture(path), type = 'image/png' } = files.get(path) ?? {};
    if (!content) throw refusal(404, { message: `No file ${path}` });
    return new Reply(200, content, {
      'Content-Type': type,
      'Cache-Control': 'public, max-age=86400',
    });
  }),
};
