import type { CircleAttachment, CircleDocumentEntry } from '../../src/api/records/circles.ts';
import { circles, onCircleRemoved, onMembership } from '../circles/circles.ts';
import { userInfoOf } from '../circles/views.ts';
import { now } from '../clock.ts';
import { matches } from '../router.ts';
import { removeFile } from '../storage.ts';
import { Table } from '../Table.ts';

/** In a circle or a conference room; 0 is its top. */
type Place = { circle_id: number; folder_id: number };

type FolderRecord = Place & {
  id: number;
  name: string;
  created_by: number;
  /** Since somebody else has given it another name */
  named_by?: number;
  updatedAt: Date;
};

type FileRecord = Place &
  Pick<CircleAttachment, 'id' | 'type' | 'name' | 'file_name' | 'url' | 'uploaded_by' | 'pac'> & {
    updatedAt: Date;
  };

export const folders = new Table<FolderRecord>(9201);
export const files = new Table<FileRecord>(9301);

/**
 * The right that adding something needs: any member's in a circle, the owner's in a conference room
 */
export const rightToAdd = (circle?: string | number) =>
  circles.byId(circle) ? 'isMember' : 'isOwner';

const userOf = (id: number) => {
  const { name } = userInfoOf(id) ?? {};
  return name ? { name } : undefined;
};

/** Beside its name stands whoever has chosen that. */
export const viewOfFolder = ({
  folder_id,
  circle_id: _,
  named_by,
  updatedAt,
  ...folder
}: FolderRecord) => ({
  ...folder,
  ...(folder_id && { parent_id: folder_id }),
  user: userOf(named_by ?? folder.created_by),
  updated_at: updatedAt.toISOString(),
});

export const viewOfFile = ({ folder_id, updatedAt, ...file }: FileRecord): CircleAttachment => ({
  ...file,
  ...(folder_id && { folder_id }),
  user: userOf(file.uploaded_by),
  updated_at: updatedAt.toISOString(),
});

const newestFirst = <Row extends { id: number; updatedAt: Date }>(rows: Row[]) =>
  rows.sort((a, b) => b.updatedAt.getTime() - a.updatedAt.getTime() || b.id - a.id);

/** What lies in a folder: folders first, then the newest. */
export const entriesOf = (
  { circle_id, folder_id }: Place,
  keyword?: string | null,
): CircleDocumentEntry[] => {
  const fits = (row: Place & { name?: string }) =>
    row.circle_id === circle_id && row.folder_id === folder_id && matches(keyword, row.name);
  return [
    ...newestFirst(folders.rows.filter(fits)).map((folder) => ({ folder: viewOfFolder(folder) })),
    ...newestFirst(files.rows.filter(fits)).map((file) => ({ file: viewOfFile(file) })),
  ];
};

export const removeDocument = (file: FileRecord) => {
  files.remove(file);
  if (file.file_name) removeFile(file.file_name);
};

export const rename = (folder: FolderRecord, name: string, named_by: number) =>
  Object.assign(folder, { name, named_by, updatedAt: now() });

// Nobody deletes a folder, and all stand above the documents: with a script he could bury them for good.
onMembership(({ circle_id, userId }, isIn) => {
  if (isIn) return;
  const filled = Map.groupBy([...files.rows, ...folders.rows], ({ folder_id }) => folder_id);
  // What lies in a folder is newer than that.
  for (const folder of folders.rows.reverse()) {
    const isHis = (folder.named_by ?? folder.created_by) === userId;
    if (folder.circle_id !== circle_id || !isHis || filled.get(folder.id)?.length) continue;
    folders.remove(folder);
    const beside = filled.get(folder.folder_id);
    beside?.splice(beside.indexOf(folder), 1);
  }
});

onCircleRemoved((id) => {
  for (const file of files.rows) if (file.circle_id === id) removeDocument(file);
  for (const folder of folders.rows) if (folder.circle_id === id) folders.remove(folder);
});
