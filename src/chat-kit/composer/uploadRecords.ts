import type { ChatAttachment } from '../../platform/chat/records';
import type { PickedFile, PickedPicture } from '../base/nativeHandlers';

/**
 * CHOSEN waits for the conversation, which the first message makes. FINISHED came with a message that
 * is being changed.
 */
type FileState =
  'CHOSEN' | 'UPLOADING' | 'UPLOADED' | 'FINISHED' | 'UPLOAD_FAILED' | 'NOT_SUPPORTED';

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
