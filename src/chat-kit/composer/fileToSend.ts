import { nativeHandlers, type PickedPicture } from '../base/nativeHandlers';
import { isTooLarge } from './fileLimits';
import type { FileUpload, ImageUpload } from './uploadRecords';

export class FileTooLarge extends Error {}

const ready = new WeakMap<PickedPicture, Promise<PickedPicture>>();

const checkSize = ({ size = 0 }: PickedPicture) => {
  if (isTooLarge(size)) throw new FileTooLarge();
};

const prepare = async ({ kind, file }: Upload) => {
  // A browser would read the whole film first. Photos become smaller.
  if (kind === 'file') checkSize(file);
  const made = await nativeHandlers.prepareFile(kind, file);
  checkSize(made);
  return made;
};

type Upload = Pick<ImageUpload | FileUpload, 'kind' | 'file'>;

/** The chosen file as it leaves the phone, made once; after a failure the next try begins anew. */
export const fileToSend = (upload: Upload) => {
  const { file } = upload;
  const held = ready.get(file);
  if (held) return held;
  const made = prepare(upload);
  ready.set(file, made);
  made.catch(() => ready.delete(file));
  return made;
};
