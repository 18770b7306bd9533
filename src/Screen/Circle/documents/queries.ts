import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import type {
  CircleAttachment,
  CircleAttachmentBody,
  CircleDocumentEntry,
  CircleFolder,
} from '../../../api/records/circles';
import type { GivenId } from '../../../api/records/values';
import { isStoredSince, useSendOnce } from '../../../api/useSendOnce';
import { useSession } from '../../../session/useSession';
import type { Place } from './records';

const PAGE_SIZE = 50;

const keyOf = (circleId: GivenId) => ['CircleDocument', Number(circleId)];

const load = ({ circleId, folderId }: Place, keyword: string, page = 1) =>
  backEnd().getDocumentCircle(circleId, { limit: PAGE_SIZE, page, folderId, keyword });

export const useDocuments = (place: Place, keyword: string) =>
  usePages<CircleDocumentEntry>({
    queryKey: [...keyOf(place.circleId), place.folderId, keyword],
    load: (page) => load(place, keyword, page),
  });

export const useDocumentRefresh = (circleId: GivenId) => {
  const cache = useQueryClient();
  return () => void cache.invalidateQueries({ queryKey: keyOf(circleId) });
};

/** The folder is named only below the top. */
const inFolder = <Field extends string>(field: Field, { folderId }: Place) =>
  (folderId ? { [field]: folderId } : {}) as { [Name in Field]?: number };

type NewDocument = { name: string } & ({ url: string } | { file_name: string });

/** Adds a link, or a file that the object store has already. */
export const useAddDocument = (place: Place) => {
  const userId = useSession()?.userID;

  const bodyOf = (document: NewDocument): CircleAttachmentBody => ({
    circle_id: place.circleId,
    ...('url' in document ? { ...document, type: 2 } : { ...document, type: 1, pac_id: null }),
    ...inFolder('folder_id', place),
  });

  return useSendOnce<NewDocument, CircleAttachment>({
    send: (document) => backEnd().uploadLinkDocumentCircle(bodyOf(document)),
    find: async (document, since) => {
      const { data } = await load(place, document.name);
      const isSame = ({ url, file_name, uploaded_by, updated_at }: CircleAttachment) =>
        'url' in document
          ? url === document.url && uploaded_by === userId && isStoredSince(updated_at, since)
          : file_name === document.file_name;
      return data.find(({ file }) => file && isSame(file))?.file;
    },
  });
};

export const useAddFolder = (place: Place) => {
  const userId = useSession()?.userID;
  return useSendOnce<string, CircleFolder>({
    send: (name) =>
      backEnd().uploadFolderDocumentCircle(place.circleId, {
        name,
        ...inFolder('parent_id', place),
      }),
    find: async (name, since) => {
      const { data } = await load(place, name);
      return data.find(
        ({ folder }) =>
          folder?.name === name &&
          folder.created_by === userId &&
          isStoredSince(folder.updated_at, since),
      )?.folder;
    },
  });
};
