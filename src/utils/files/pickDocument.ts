import { getDocumentAsync } from 'expo-document-picker';
import { openOverApp } from '../layers';
import { logFailure } from '../logFailure';
import { showAlert } from '../showAlert';
import { MAX_FILE_SIZE, refuseSize, refuseTypes } from './fileLimits';
import { getFileExtention } from './fileTypes';
import { preparing } from './preparing';

/** A document among the attachments of a message, ready for upload. */
export type PickedDocument = {
  name: string;
  uri: string;
  type: string;
  category: 'document';
};

const OFFICE = 'application/vnd.openxmlformats-officedocument';

const types = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: `${OFFICE}.wordprocessingml.document`,
  xls: 'application/vnd.ms-excel',
  xlsx: `${OFFICE}.spreadsheetml.sheet`,
  ppt: 'application/vnd.ms-powerpoint',
  pptx: `${OFFICE}.presentationml.presentation`,
};

type DocumentKind = keyof typeof types;

/** One document of these kinds; nothing when the doctor picks none or it can't be taken. */
export const pickDocument = async (
  kinds: readonly DocumentKind[],
): Promise<PickedDocument | undefined> => {
  const accepted = kinds.map((kind) => types[kind]);
  try {
    const { assets } = await preparing(
      openOverApp(() => getDocumentAsync({ type: accepted, base64: false })),
    );
    const file = assets?.[0];
    if (!file) return undefined;

    // A browser offers files of other kinds too, and some phones don't know the type.
    const kind = kinds.find((known) => known === getFileExtention(file.name).toLowerCase());
    const type = file.mimeType || (kind && types[kind]) || '';
    if (!kind && !accepted.includes(type)) {
      refuseTypes(kinds);
      return undefined;
    }
    if ((file.size ?? 0) > MAX_FILE_SIZE) {
      refuseSize('utils.alertLargeDocument');
      return undefined;
    }
    return { name: file.name, uri: file.uri, type, category: 'document' };
  } catch (failure) {
    logFailure('No document', failure);
    showAlert('utils.alertDocument');
    return undefined;
  }
};
