import type { CoreDocument } from '../../src/api/records/carePlans.ts';
import { now } from '../clock.ts';
import { addFile, type Content, secretPath } from '../storage.ts';
import { Table } from '../Table.ts';

/** A file or a folder on a care plan. */
type DocumentRecord = {
  id: number;
  planId: number;
  /** The folder that it lies in; 0 is the top. */
  parentId: number;
  name: string;
  /** Where the file is stored; folders have none. */
  path: string | null;
  updatedAt: Date;
};

const documents = new Table<DocumentRecord>(7701);

type Place = Pick<DocumentRecord, 'planId' | 'parentId'> & { updatedAt?: Date };

const add = ({ updatedAt = now(), ...place }: Place, name: string, path: string | null) =>
  documents.add({ name, path, updatedAt, ...place });

export const addFolder = (place: Place, name: string) => add(place, name, null);

/** Stores the file under its name, whose ending tells its kind, unless `store` makes it a page. */
export const addDocument = (place: Place, name: string, content: Content, store = addFile) =>
  add(place, name, store(secretPath('documents', name), content));

/** What lies in a folder: folders first, then by name. */
export const entriesOf = (planId: number, parentId: number) =>
  documents.rows
    .filter((entry) => entry.planId === planId && entry.parentId === parentId)
    .sort(
      (a, b) =>
        Number(a.path !== null) - Number(b.path !== null) ||
        a.name.localeCompare(b.name, 'vi', { numeric: true }),
    );

export const viewOfDocument = (
  { id, name, path, updatedAt }: DocumentRecord,
  addressOfFile: (path: string) => string,
): CoreDocument => ({
  id,
  name,
  link: path && addressOfFile(path),
  is_file: path === null ? '1' : '0',
  updated_at: updatedAt.toISOString(),
});
