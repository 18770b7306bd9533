import type { FilePart } from './filePart';

/** A form of the browser takes the file's content. */
export const filePart = async ({ uri, name, type }: FilePart) =>
  new File([await (await fetch(uri)).blob()], name, { type });
