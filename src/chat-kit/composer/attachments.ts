import type { ChatAttachment } from '../../platform/chat/records';
import type { WaitingFile } from '../../platform/chatStore/KeptFiles';
import { newUUID } from '../../utils/newUUID';
import { asShown } from '../attachments/attachmentsOf';
import { presentAddress } from '../base/device/presentAddress';
import type { PickedPicture } from '../base/nativeHandlers';
import type { FileUpload, ImageUpload } from './uploadRecords';

/**
 * What can be seen or heard everywhere. A photo as iPhones keep it, a drawing as SVG or a recording as AMR
 * is sent as a file, which everybody can save. Any film can be saved where it is shown.
 */
const SHOWN = {
  image: /^image\/(avif|bmp|gif|jpe?g|png|webp)\b/,
  audio: /^audio\/(x-|vnd\.)?(aac|flac|m4a|mp3|mp4a?|mpeg|ogg|opus|wave?|webm)\b/,
  video: /^video\//,
};

/** How a message shows a file of this type */
export const shownAs = (mimeType = '') =>
  (['image', 'audio', 'video'] as const).find((type) => SHOWN[type].test(mimeType)) ?? 'file';

type Stored = { file: string; thumb_url?: string };

/** How a message shows a picture that the service has taken. */
export const pictureAttachment = (file: PickedPicture, { file: image_url }: Stored) => ({
  type: 'image',
  fallback: file.name,
  image_url,
  mime_type: file.mimeType,
  original_height: file.height,
  original_width: file.width,
});

/** The same for any file. */
export const fileAttachment = (
  { name, size, duration, mimeType }: FileUpload['file'],
  { file: url, thumb_url }: Stored,
): ChatAttachment => {
  const type = shownAs(mimeType);
  if (type === 'image') return { type, fallback: name, image_url: url, mime_type: mimeType };
  return {
    type,
    title: name,
    asset_url: url,
    file_size: size,
    mime_type: mimeType,
    ...(type !== 'file' && { duration }),
    ...(type === 'video' && { thumb_url }),
  };
};

/** For a file that is on this phone only: `copy` is kept for it there, at `address`. */
export const waitingAttachment = (
  { kind, file }: ImageUpload | FileUpload,
  { copy, address }: { copy: string; address: string },
): ChatAttachment => {
  const { name, mimeType } = file;
  const stored = { file: address };
  const originalFile: WaitingFile = { copy, name, mimeType, isPicture: kind === 'image' };
  return {
    ...(kind === 'image' ? pictureAttachment(file, stored) : fileAttachment(file, stored)),
    originalFile,
  };
};

export const addressOf = (attachment?: ChatAttachment) =>
  attachment?.image_url ?? attachment?.asset_url;

/** An attachment that is at the service already, as the composer shows it. */
export const uploadOf = (attachment: ChatAttachment): ImageUpload | FileUpload => {
  const shown = asShown(attachment);
  const { fallback, title, file_size, mime_type, duration } = shown;
  const held = { id: newUUID(), state: 'FINISHED', progress: 1, attachment } as const;
  const file = {
    uri: addressOf(shown) ?? '',
    name: title ?? fallback ?? '',
    mimeType: mime_type,
  };
  if (shown.image_url) return { ...held, kind: 'image', file };
  return { ...held, kind: 'file', file: { ...file, size: Number(file_size ?? 0), duration } };
};

/** What a draft remembers of a file */
export type KeptUpload = Pick<ImageUpload | FileUpload, 'kind' | 'file' | 'attachment'>;

/**
 * After a restart. A file that had not gone up yet is still where a phone's picker has put it; in a
 * browser the doctor sees which one he has to choose again.
 */
export const uploadAgain = ({ kind, file: { uri, ...file }, attachment }: KeptUpload) =>
  attachment
    ? uploadOf(attachment)
    : {
        kind,
        file: { ...file, uri: presentAddress(uri) },
        id: newUUID(),
        state: 'UPLOADING' as const,
        progress: 0,
      };
