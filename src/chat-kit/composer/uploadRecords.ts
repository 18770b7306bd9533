import type { ChatAttachment } from '../../platform/chat/records';
import type { PickedFile, PickedPicture } from '../base/nativeHandlers';

/** FINISHED came with a message that is being changed. */
type FileState = 'UPLOADING' | 'UPLOADED' | 'FINISHED' | 'UPLOAD_FAILED' | 'NOT_SUPPORTED';

type Upload = {
  id: string;
  state: FileState;
  /** From 0 to 1 */
  progress: number;
  /** Once it is at the service */
  attachment?: ChatAttachment;
};

export type ImageUpload = Upload & { kind: 'image'; file: PickedPicture };
export type FileUpload = Upload & { kind: 'file'; file: PickedFile };
