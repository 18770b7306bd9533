import { randomBytes } from 'node:crypto';
import { extname } from 'node:path';
import { drawPicture } from './papers/portraits.ts';
import { addressOf, open, Reply, type Requests, refusal } from './router.ts';
import { typeOf } from './staticFiles.ts';

/** The bytes of a file, or what makes them when somebody first asks for it. */
export type Content = Uint8Array | (() => Uint8Array | Promise<Uint8Array>);

const files = new Map<string, { content: Content; type: string }>();

/** Puts a file at its stored path, served below `storage/`. Its kind shows in its ending. */
export const addFile = (path: string, content: Content, type = '') => {
  files.set(path, { content, type: type || typeOf(path) });
  return path;
};

/** Keeps an uploaded file and gives its stored path. */
export const storeFile = async (file: File, folder = 'uploads') => {
  const name = `${randomBytes(8).toString('hex')}${extname(file.name).toLowerCase()}`;
  const content = new Uint8Array(await file.arrayBuffer());
  return addFile(`${folder}/${name}`, content, file.type);
};

export const storageRequests: Requests = {
  /** A link to a file by its key, which is its stored path. */
  'POST api/core/v1/uploads/s3-get-rc-presigned': ({ body, request }) => ({
    data: addressOf(request, `storage/${body.fileName}`),
  }),
  'GET storage/*path': open(async ({ params: { path = '' } }) => {
    const file = files.get(path) ?? { content: drawPicture(path), type: 'image/png' };
    if (typeof file.content === 'function') file.content = await file.content();
    if (!file.content) throw refusal(404, { message: `No file ${path}` });
    return new Reply(200, file.content, {
      'Content-Type': file.type,
      'Cache-Control': 'public, max-age=86400',
    });
  }),
};
