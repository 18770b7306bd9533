import { useState } from 'react';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { checkWritePermisson } from '../../utils/files/checkWritePermisson';
import { videoExtRegex } from '../../utils/files/fileTypes';
import { saveFile } from '../../utils/files/saveFile';
import { showAlert } from '../../utils/showAlert';
import type { GalleryPhoto } from '../attachments/photosOf';
import { nativeHandlers } from '../base/nativeHandlers';

const PICTURE = /(?<=^image\/)(avif|bmp|gif|hei[cf]|jpe?g|png|tiff|webp)$/;

/**
 * A film keeps its own: nothing opens a ".quicktime", which an iPhone's films would become. The sender's
 * phone has named the type: by any ending that it likes, a photo could be opened as a program.
 */
const endingOf = ({ attachment, type, mime_type = '' }: GalleryPhoto) =>
  (attachment.title?.match(videoExtRegex) ??
    mime_type.match(videoExtRegex) ??
    mime_type.match(PICTURE))?.[0] ?? (type === 'video' ? 'mp4' : 'jpg');

const nameOf = (photo: GalleryPhoto) =>
  `${photo.user?.id ?? 'ChatPhoto'}-${photo.id}.${endingOf(photo)}`;

/** The doctor closed the browser's sheet. */
const isChangeOfMind = (failure: unknown) => (failure as Error).name === 'AbortError';

const share = async (photo: GalleryPhoto, isAwaited: () => boolean) => {
  const url = await nativeHandlers.saveFile({ fileName: nameOf(photo), fromUrl: photo.uri });
  try {
    if (isAwaited())
      await nativeHandlers.shareImage?.({ type: photo.mime_type ?? 'image/jpeg', url });
  } finally {
    await nativeHandlers.deleteFile({ uri: url });
  }
};

/** Resolves with whether the doctor lets us. */
const save = async (photo: GalleryPhoto) => {
  const isAllowed = await checkWritePermisson();
  if (isAllowed) await saveFile(photo.uri, nameOf(photo));
  return isAllowed;
};

type Task = (photo: GalleryPhoto, isAwaited: () => boolean) => Promise<unknown>;

/** Hands a photo on to other apps or to the phone's files, one at a time. */
export const usePhotoFile = (photo: GalleryPhoto) => {
  const { isInFront } = useOwnScreen();
  const [running, setRunning] = useState<'share' | 'save'>();
  const [savedId, setSavedId] = useState<string>();

  const run = (name: 'share' | 'save', task: Task) => async () => {
    setRunning(name);
    try {
      const isDone = await task(photo, isInFront);
      if (name === 'save' && isDone) setSavedId(photo.id);
    } catch (failure) {
      if (!isChangeOfMind(failure)) showAlert('CircleDetail.CircleDocument.alertFile');
    }
    setRunning(undefined);
  };
  return {
    running,
    isSaved: savedId === photo.id,
    share: nativeHandlers.shareImage ? run('share', share) : undefined,
    save: run('save', save),
  };
};
