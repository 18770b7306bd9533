/*
 * Fetches the picture as a blob and saves it as `name`.
 */
import { fetchBlob } from '../../../../utils/files/fetchBlob';
import { saveBlob } from '../../../../utils/files/saveBlob';

export const saveSnapshot = async (uri: string, name: string) => {
  saveBlob(await fetchBlob(uri), name);
  return true;
};
