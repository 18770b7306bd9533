/*
 * Copies the picture into the cache under `name` and adds that copy to the photos; resolves with
 * false if the permission to write is missing.
 */
import { File, Paths } from 'expo-file-system';
import { Asset } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import { checkWritePermisson } from '../../../../utils/files/checkWritePermisson';
import { openOverApp } from '../../../../utils/layers';

/** Saves the picture to the phone's photos, then offers to share it. */
export const saveSnapshot = async (uri: string, name: string) => {
  if (!(await checkWritePermisson())) return false;
  const picture = new File(Paths.cache, name);
  await new File(uri).copy(picture, { overwrite: true });
  await Asset.create(picture.uri);
  // A failed share is swallowed, since the picture is already saved by then.
  await openOverApp(() => shareAsync(picture.uri, { mimeType: 'image/png' })).catch(() => {});
  return true;
};
