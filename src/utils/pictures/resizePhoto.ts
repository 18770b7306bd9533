import { type ImageLoadOptions, ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { fileName } from '../files/fileName';
import { preparing } from '../files/preparing';
import { onWhite } from './onWhite';
import type { PickedPhoto } from './pickPhotos';

/** The largest side of a photo from the camera, and of one that goes to the cloud. */
const MAX_SIZE = 1280;

const WIDTH_WHEN_UNKNOWN = 900;
const LARGEST_LANDSCAPE = 1920;
const LARGEST_PORTRAIT = 1000;

/** No photo is uploaded wider than this. Its height follows from its proportions. */
export const uploadWidth = ({ width, height }: Pick<PickedPhoto, 'width' | 'height'>) =>
  Math.min(width || WIDTH_WHEN_UNKNOWN, width >= height ? LARGEST_LANDSCAPE : LARGEST_PORTRAIT);

export type ResizedPhoto = { uri: string; name: string; width: number; height: number };

const resize = async (uri: string, bounds: ImageLoadOptions): Promise<ResizedPhoto> => {
  const image = onWhite(await ImageManipulator.manipulate(uri, bounds).renderAsync());
  const resized = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  image.release();
  return { ...resized, name: fileName(resized.uri, 'jpg') };
};

/**
 * Writes a JPEG that fits into the bounds, without what the camera noted in the photo. A photo that
 * fits already keeps its size.
 */
export const resizePhoto = (
  uri: string,
  bounds: ImageLoadOptions = { maxWidth: MAX_SIZE, maxHeight: MAX_SIZE },
) => preparing(resize(uri, bounds));
