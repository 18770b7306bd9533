import type { PickedPhoto } from './pickPhotos';
import { resizePhoto, uploadWidth } from './resizePhoto';

/** A photo among the attachments of a message, ready for upload. */
export type PickedImage = {
  /** The resized file */
  path: string;
  name: string;
  /** As the photo is called on the phone, where that is known */
  title?: string;
  /** The picked file, for previews */
  uri: { uri: string };
  file: string;
  type: string;
  category: 'photo' | 'image';
};

export const toPickedImage = async (
  photo: PickedPhoto,
  category: PickedImage['category'],
): Promise<PickedImage> => {
  const { uri, name } = await resizePhoto(photo.uri, { maxWidth: uploadWidth(photo) });
  return {
    path: uri,
    name,
    title: photo.fileName ?? undefined,
    uri: { uri: photo.uri },
    file: photo.uri,
    type: photo.mimeType ?? 'image/jpeg',
    category,
  };
};
