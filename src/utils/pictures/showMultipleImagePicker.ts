import { preparing } from '../files/preparing';
import { wait } from '../wait';
import { type PickedImage, toPickedImage } from './PickedImage';
import { pickPhotos } from './pickPhotos';
import { refusePhoto } from './refusePhoto';

/** The sheet that asked for the photos has closed by then. */
const PAUSE = 300;

/**
 * Photos for a list of attachments: `onDone` gets a new list with those that could be resized at its
 * end, `onFinally` runs as soon as the library has closed.
 */
export const showMultipleImagePicker = async <Entry>(
  list: readonly Entry[] | null | undefined,
  onDone: (list: (Entry | PickedImage)[]) => void,
  onFinally?: () => void,
) => {
  const photos = await preparing(pickPhotos({ allowsMultipleSelection: true })).catch(() => {
    refusePhoto();
    return [];
  });
  onFinally?.();

  const add = async () => {
    const added: PickedImage[] = [];
    await Promise.allSettled(
      photos.map(async (photo) => added.push(await toPickedImage(photo, 'image'))),
    );
    if (added.length < photos.length) refusePhoto();
    if (added.length === 0) return;
    await wait(PAUSE);
    onDone([...(list ?? []), ...added]);
  };
  await preparing(add());
};
