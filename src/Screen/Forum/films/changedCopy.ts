import { File, Paths } from 'expo-file-system';
import { newUUID } from '../../../utils/newUUID';

/** The address of a copy of a local file, with the bytes that `change` leaves. */
export const changedCopy = async (uri: string, change: (bytes: Uint8Array) => void) => {
  const original = new File(uri);
  const bytes = await original.bytes();
  change(bytes);
  const copy = new File(Paths.cache, `${newUUID()}${original.extension}`);
  await copy.write(bytes);
  return copy.uri;
};
