import { extname } from 'node:path';
import type { TopicMedia } from '../../src/api/records/topics.ts';
import { addFile } from '../storage.ts';

const FIRST_MEDIA = 88_001;
let mediaCount = 0;

const TYPES: Record<string, string> = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.pdf': 'application/pdf',
  '.txt': 'text/plain; charset=utf-8',
};

/** A file of a topic or comment, stored under the ending that it came with. */
export const newMedia = (
  name: string,
  content: Uint8Array,
  { type = '', createdAt = Date.now() } = {},
): TopicMedia => {
  const id = FIRST_MEDIA + mediaCount++;
  const ending = extname(name);
  const known = type || TYPES[ending.toLowerCase()] || 'application/octet-stream';
  const path = addFile(`topics/${id}${ending}`, content, known);
  return { id, name, path, type: known, updated_at: new Date(createdAt).toISOString() };
};

export const storeUploads = (files: File[]) =>
  Promise.all(
    files.map(async (file) =>
      newMedia(file.name, new Uint8Array(await file.arrayBuffer()), { type: file.type }),
    ),
  );
