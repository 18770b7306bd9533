import { File, Paths } from 'expo-file-system';
import { Asset } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import { checkWritePermisson } from '../../../../utils/files/checkWritePermisson';
import { openOverApp } from '../../../../utils/layers';

/** Puts it among the phone's photos, and offers to send it on. */
export const saveSnapshot = async (uri: string, name: string) => {
  if (!(await checkWritePermisson())) return false;
  const picture = new File(Paths.cache, name);
  await new File(uri).copy(picture, { overwrite: true });
  await Asset.create(picture.uri);
  await openOverApp(() => shareAsync(picture.uri, { mimeType: 'image/png' })).catch(() => {});
  return true;
};
