import { nativeHandlers, type PickedPicture } from '../base/nativeHandlers';
import { isTooLarge } from './fileLimits';
import type { FileUpload, ImageUpload } from './uploadRecords';

export class FileTooLarge extends Error {}

const ready = new WeakMap<PickedPicture, Promise<PickedPicture>>();

const prepare = async ({ kind, file }: Upload) => {
  const made = await nativeHandlers.prepareFile(kind, file);
  if (isTooLarge(made.size ?? 0)) throw new FileTooLarge();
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
