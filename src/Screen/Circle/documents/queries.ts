/*
 * Reads a circle's documents page by page and adds files, links and folders to them. Everything
 * read passes through entryOf, so callers get entries without empty records. Because an answer can
 * get lost after the back end has done its work, each way of adding has a matching search that
 * recognises the earlier result. Files do this in addFile, while links and folders leave it to
 * useSendOnce.
 */
import { backEnd } from '../../../api/backEnd';
import { isStoredSince, mayHaveArrived } from '../../../api/lostAnswers';
import { usePages } from '../../../api/pages';
import type {
  CircleAttachment,
  CircleDocumentEntry,
  CircleFolder,
} from '../../../api/records/circles';
import type { GivenId } from '../../../api/records/values';
import { reload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { useSendOnce } from '../../../Components/forms/useSendOnce';
import { useSession } from '../../../session/useSession';
import { entryOf, type Place } from './records';

/**
 * The start of the key of each document list, and all that reloadDocuments passes on, so it names
 * no folder or keyword. Number makes the ids "7" and 7 give the same key.
 */
const keyOf = (circleId: GivenId) => ['CircleDocument', Number(circleId)];

const load = async ({ circleId, folderId }: Place, keyword: string, page = 1) => {
  const asked = { limit: 50, page, folderId, keyword };
  const answer = await backEnd().getDocumentCircle(circleId, asked);
  return { ...answer, data: answer.data.map(entryOf) };
};

export const useCircleDocuments = (place: Place, keyword: string) =>
  usePages<CircleDocumentEntry>({
    queryKey: [...keyOf(place.circleId), place.folderId, keyword],
    load: (page) => load(place, keyword, page),
  });

export const reloadDocuments = (circleId: GivenId) => reload(keyOf(circleId));

/** The top level has no id, so the field is left out. */
const inFolder = <Field extends string>(field: Field, { folderId }: Place) =>
  (folderId ? { [field]: folderId } : {}) as { [Name in Field]?: number };

/**
 * Uses the name as keyword and looks through the first page, up to 50 entries. The test should not
 * compare names, since entryOf may have given the file another one; file_name and url come through
 * unchanged.
 */
const findFile = async (
  place: Place,
  name: string,
  isWanted: (file: CircleAttachment) => boolean,
) => (await load(place, name)).data.find(({ file }) => file && isWanted(file))?.file;

/** A file that was uploaded to the object store as `file_name`, which is unique */
type StoredFile = { name: string; file_name: string };

const findStored = (place: Place, { name, file_name }: StoredFile) =>
  findFile(place, name, (file) => file.file_name === file_name);

/**
 * Adds an uploaded file to the folder, but never twice, even if an answer gets lost. `mayBeThere`:
 * an earlier try may have added it.
 */
export const addFile = async (place: Place, file: StoredFile, mayBeThere: boolean) => {
  // The search costs a request, so it is made only if an earlier try got as far as adding.
  if (mayBeThere && (await findStored(place, file))) return;
  const body = { circle_id: place.circleId, ...file, type: 1, pac_id: null } as const;
  try {
    await backEnd().uploadLinkDocumentCircle({ ...body, ...inFolder('folder_id', place) });
  } catch (failure) {
    // The failure counts as success only if the request may have arrived and the file is really
    // listed. Otherwise it is thrown on, so that the upload is marked as failed.
    if (!mayHaveArrived(failure) || !(await findStored(place, file))) throw failure;
  }
};

/** Removes the file if an earlier try has added it after all. */
export const withdrawFile = async (place: Place, file: StoredFile) => {
  // If nothing is found, the earlier try added nothing and there is nothing to delete.
  const added = await findStored(place, file);
  if (added) await backEnd().deleteDocumentCircle(added.id).catch(unlessGone);
};

/** Names the drafts of what is added to this folder. */
export const placeName = ({ circleId, folderId }: Place) =>
  `circle ${circleId}, folder ${folderId}`;

export const useAddLink = (place: Place) => {
  const userId = useSession()?.userID;
  return useSendOnce<{ name: string; url: string }, CircleAttachment>({
    draft: `new link in ${placeName(place)}`,
    describe: ({ name, url }) => name || url,
    send: (link) =>
      backEnd().uploadLinkDocumentCircle({
        circle_id: place.circleId,
        ...link,
        type: 2,
        ...inFolder('folder_id', place),
      }),
    // Another member may have added the same address, or this user may have done so before. Hence
    // the url, the uploader and the time must all fit.
    find: ({ name, url }, since) =>
      findFile(
        place,
        name,
        (file) =>
          file.url === url && file.uploaded_by === userId && isStoredSince(file.updated_at, since),
      ),
  });
};

export const useAddFolder = (place: Place) => {
  const userId = useSession()?.userID;
  return useSendOnce<string, CircleFolder>({
    draft: `new folder in ${placeName(place)}`,
    send: (name) =>
      backEnd().uploadFolderDocumentCircle(place.circleId, {
        name,
        ...inFolder('parent_id', place),
      }),
    // The keyword search may bring up other folders too, so the name must be exactly the same,
    // besides the creator and the time.
    find: async (name, since) => {
      const { data } = await load(place, name);
      return data.find(
        ({ folder }) =>
          folder?.name === name &&
          folder.created_by === userId &&
          isStoredSince(folder.updated_at, since),
      )?.folder;
    },
    // Renames the folder that is already there by its id, instead of making a second one under the
    // new name.
    edit: ({ id }, name) => backEnd().updateDocumentFolderCircle(place.circleId, id, { name }),
  });
};
