import type { Dispatch, SetStateAction } from 'react';
import type { PickedImage } from '../pictures/PickedImage';
import { showMultipleImagePicker } from '../pictures/showMultipleImagePicker';
import type { PickedDocument } from './pickDocument';
import { showDocumentWithImagePicker } from './showDocumentWithImagePicker';

export type PickedAttachment = PickedImage | PickedDocument;
export type SetAttachments = Dispatch<SetStateAction<PickedAttachment[]>>;

/** Resizing photos takes time, so add them to the list as it is when they are ready. */
const joining = (setFiles: SetAttachments) => (added: PickedAttachment[]) =>
  setFiles((former) => [...former, ...added]);

/** Adds photos of the library to a message; `onClosed` runs once the picker has closed. */
export const pickPhotoAttachments = (setFiles: SetAttachments, onClosed?: () => void) =>
  showMultipleImagePicker<PickedAttachment>([], joining(setFiles), onClosed);

/** The same for one document. */
export const pickDocumentAttachment = (setFiles: SetAttachments, onClosed?: () => void) =>
  showDocumentWithImagePicker<PickedAttachment>([], joining(setFiles), onClosed);
