import { Directory, File, Paths } from 'expo-file-system';
import type { PickedPicture } from '../nativeHandlers';

/**
 * The photo of a camera that had been opened before Android ended the app. Nobody gives it back, but it
 * lies where the camera was told to leave it. If the doctor took none, that file is empty.
 */
export const photoTakenSince = (time: number): PickedPicture | undefined => {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  const photo = (folder.exists ? folder.list() : []).find(
    (entry) => entry instanceof File && entry.size > 0 && Number(entry.lastModified) >= time,
  );
  return photo && { uri: photo.uri, name: photo.name, mimeType: 'image/jpeg' };
};
