/*
 * Makes a changed copy of a file in the browser and returns an object URL for it, with the
 * original's type. `change` has to edit the bytes in place, as its result isn't used.
 */
import { fetchBlob } from '../../../utils/files/fetchBlob';

export const changedCopy = async (uri: string, change: (bytes: Uint8Array) => void) => {
  const original = await fetchBlob(uri);
  const bytes = new Uint8Array(await original.arrayBuffer());
  change(bytes);
  return URL.createObjectURL(new Blob([bytes], { type: original.type }));
};
