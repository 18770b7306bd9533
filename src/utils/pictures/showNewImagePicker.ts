import { refuseTypes } from '../files/fileLimits';
import { fileName } from '../files/fileName';
import { showAlert } from '../showAlert';
import { type PickedPhoto, pickPhotos } from './pickPhotos';
import { refusePhoto } from './refusePhoto';
import { type ResizedPhoto, resizePhoto, uploadWidth } from './resizePhoto';

export type PictureItem = {
  type: 'picture';
  image: {
    preview: string;
    origin: PickedPhoto;
    name: string;
    resized?: ResizedPhoto;
    /** The file part of an upload */
    formData?: { category: 'files[]'; name: string; type: string; uri: string };
  };
  /** The photo is still being resized. */
  loading: boolean;
};

type Options = {
  acceptedType?: string[];
  multiple?: boolean;
  /** Called with the photos as they were picked, and again when all are resized. */
  setResponse: (pictures: PictureItem[]) => void;
  width?: number;
};

const pictureOf = (photo: PickedPhoto, resized?: ResizedPhoto): PictureItem => ({
  type: 'picture',
  image: {
    preview: resized?.uri ?? photo.uri,
    origin: photo,
    name: photo.fileName ?? fileName(photo.uri, 'jpg'),
    ...(resized && {
      resized,
      formData: {
        category: 'files[]',
        name: resized.name,
        type: photo.mimeType ?? 'image/jpeg',
        uri: resized.uri,
      },
    }),
  },
  loading: !resized,
});

/** Photos with a preview at once. A photo that can't be resized drops out, with a word about it. */
export const showNewImagePicker = async ({
  acceptedType = ['image/png', 'image/jpg', 'image/jpeg', 'image/heic'],
  multiple = false,
  setResponse,
  width,
}: Options) => {
  const photos = await pickPhotos({ allowsMultipleSelection: multiple }).catch((failure) => {
    // Windows may not know what an iPhone's HEIC is.
    if (/unsupported/i.test(failure.message)) refusePhoto();
    else showAlert('common.unknownErrorMessage');
    throw failure;
  });
  if (photos.length === 0) throw new Error('No photo was picked');
  const accepted = photos.filter(({ mimeType }) => acceptedType.includes(mimeType ?? ''));
  if (accepted.length < photos.length) {
    refuseTypes(acceptedType.map((type) => type.replace('image/', '')));
  }
  if (accepted.length === 0) return;

  setResponse(accepted.map((photo) => pictureOf(photo)));
  const results = await Promise.allSettled(
    accepted.map(async (photo) =>
      pictureOf(photo, await resizePhoto(photo.uri, { maxWidth: width ?? uploadWidth(photo) })),
    ),
  );
  const resized = results.flatMap((result) =>
    result.status === 'fulfilled' ? [result.value] : [],
  );
  // An iPhone's own kind, in most browsers: it would be the same later.
  if (resized.length < accepted.length) refusePhoto();
  setResponse(resized);
};
