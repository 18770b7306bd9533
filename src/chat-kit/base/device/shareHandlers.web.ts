/*
 * Holds a fetched file in memory under an address of its own and passes it to the browser's share
 * dialog. Such an address carries no name, so a map keeps it from saving until deletion.
 */
import { fetchBlob } from '../../../utils/files/fetchBlob';
import type { NativeHandlers } from '../nativeHandlers';

const names = new Map<string, string>();

const shareImage: NativeHandlers['shareImage'] = async ({ type, url }) => {
  // An address that was not saved here goes out as "photo".
  const file = new File([await fetchBlob(url)], names.get(url) ?? 'photo', { type });
  await navigator.share({ files: [file] });
};

/** Copies that live only until they have been shared, which not every browser can do */
export const shareHandlers: Pick<NativeHandlers, 'deleteFile' | 'saveFile' | 'shareImage'> = {
  async saveFile({ fileName, fromUrl }) {
    const content = await fetchBlob(fromUrl).catch(() => {
      throw new Error('Downloading image failed...');
    });
    const uri = URL.createObjectURL(content);
    names.set(uri, fileName);
    return uri;
  },

  async deleteFile({ uri }) {
    URL.revokeObjectURL(uri);
    return names.delete(uri);
  },

  shareImage: 'share' in navigator ? shareImage : null,
};
