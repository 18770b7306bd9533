import type { Circle, CircleDocumentEntry } from '../../../api/records/circles';
import type { GivenId, Id } from '../../../api/records/values';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { endingOf, getFileExtention, getFileName, isImage } from '../../../utils/files/fileTypes';
import { withEnding } from '../../../utils/files/remoteFileName';
import { isOwnerOf } from '../records';

/** One level of a circle's documents; 0 is the top. */
export type Place = { circleId: GivenId; folderId: Id };

/** What can be added without uploading a file */
export type NewKind = 'folder' | 'link';

export const PacsStatus = { processing: 1, ready: 2 } as const;

const studyStates: Record<number, { label: TextKey; color: string }> = {
  [PacsStatus.processing]: {
    label: 'CircleDetail.CircleDocument.isProcessing',
    color: Colors.orange_425,
  },
  [PacsStatus.ready]: { label: 'CircleDetail.CircleDocument.complete', color: Colors.green_425 },
};

const failedStudy = {
  label: 'CircleDetail.CircleDocument.noProcess',
  color: Colors.red_560,
} as const;

export const studyStateOf = (status: number) => studyStates[status] ?? failedStudy;

/**
 * The entry without the empty records that may stand for what it isn't or doesn't have. A file has its own
 * ending: a program could pass for a paper.
 */
export const entryOf = ({ folder, file }: CircleDocumentEntry): CircleDocumentEntry => {
  if (folder?.id || !file) return { folder };
  const pac = file.pac?.id ? file.pac : undefined;
  const name = file.name || file.url || getFileName(file.file_name || '');
  const ending = pac || file.url ? '' : endingOf(file.file_name);
  return { file: { ...file, name: withEnding(name, ending), pac } };
};

export const titleOf = ({ file, folder }: CircleDocumentEntry) => file?.name || folder?.name || '';

const pictures = new Map([
  ['pdf', Images.PDF_DOCS_CIRCLE],
  ['doc', Images.WORD_DOCS_CIRCLE],
  ['docx', Images.WORD_DOCS_CIRCLE],
  ['xlsx', Images.EXCEL_DOCS_CIRCLE],
  ['ppt', Images.PPT_DOCS_CIRCLE],
  ['pptx', Images.PPT_DOCS_CIRCLE],
  ['zip', Images.ZIP_DOCS_CIRCLE],
  ['url', Images.LINK_DOCS_CIRCLE],
]);

export const pictureOf = ({ file, folder }: CircleDocumentEntry) => {
  const address = file?.url || file?.name || '';
  if (isImage(address)) return Images.IMAGE_DOCS_CIRCLE;
  if (folder) return Images.FOLDER_DOCS_CIRCLE;
  if (file?.pac) return Images.PACS_DOCS_CIRCLE;
  return pictures.get(getFileExtention(address)) ?? Images.OTHER_DOCS_CIRCLE;
};

/** Whether a doctor may delete this file or rename this folder. The back end decides again. */
export const mayChange = (
  { file, folder }: CircleDocumentEntry,
  circle: Pick<Circle, 'created_by'> | null | undefined,
  userId: Id | undefined,
) =>
  (!!userId && [file?.uploaded_by, folder?.created_by].includes(userId)) ||
  (!!circle && isOwnerOf(circle, userId));
