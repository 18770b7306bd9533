import { resizePhoto } from '../../../utils/pictures/resizePhoto';
import type { PickedPicture } from '../nativeHandlers';

/** Larger ones of some phones would take more memory than there is. */
const LARGEST = { maxWidth: 4096, maxHeight: 4096 };

/** Drawn, not taken: what moves or is see-through would be lost. */
const DRAWN = /^image\/(gif|png|webp)$/;

export const isPhoto = (kind: string, { mimeType = '' }: PickedPicture) =>
  kind === 'image' && !DRAWN.test(mimeType);

/** A JPEG, which everybody can see, and which doesn't say where it was taken */
export const redrawnPhoto = async (file: PickedPicture): Promise<PickedPicture> => {
  const { uri, width, height } = await resizePhoto(file.uri, LARGEST);
  const name = `${file.name.replace(/\.\w+$/, '')}.jpg`;
  return { ...file, uri, width, height, name, mimeType: 'image/jpeg' };
};
