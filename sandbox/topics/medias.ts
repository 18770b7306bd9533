import { extname } from 'node:path';
import type { TopicMedia } from '../../src/api/records/topics.ts';
import { now } from '../clock.ts';
import { typeOf } from '../staticFiles.ts';
import { addFile, type Content, secretPath } from '../storage.ts';
import { countFrom } from '../Table.ts';

const nextId = countFrom(88_001);

/** A file of a topic or comment, stored under the ending that it came with. */
export const newMedia = (name: string, content: Content, type = typeOf(name)): TopicMedia => {
  const id = nextId();
  const path = addFile(secretPath('topics', `${id}${extname(name)}`), content, type);
  return { id, name, path, type, updated_at: now().toISOString() };
};

export const storeUploads = (files: File[]) =>
  Promise.all(
    files.map(async (file) =>
      newMedia(file.name, new Uint8Array(await file.arrayBuffer()), file.type || undefined),
    ),
  );
