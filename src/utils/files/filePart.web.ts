import { FILE_CHANGED } from './fileChanged';
import type { FilePart } from './filePart';

/** A form of the browser takes the file's content. */
export const filePart = async ({ uri, name, type }: FilePart) => {
  const content = await fetch(uri)
    .then((file) => file.blob())
    .catch(() => {
      throw new Error(FILE_CHANGED);
    });
  return new File([content], name, { type });
};
