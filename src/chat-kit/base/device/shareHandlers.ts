/*
 * Keeps a copy in the app's cache for as long as sharing takes. Saving returns the address that
 * sharing and deleting expect; it throws on failure, while deleting answers false.
 */
import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { openOverApp } from '../../../utils/layers';
import type { NativeHandlers } from '../nativeHandlers';

/** Copies that live only until they have been shared */
export const shareHandlers: Pick<NativeHandlers, 'deleteFile' | 'saveFile' | 'shareImage'> = {
  async saveFile({ fileName, fromUrl }) {
    try {
      // Encoded, a name with a slash stays one file: "a/b.jpg" becomes "a%2Fb.jpg".
      const target = new File(Paths.cache, encodeURIComponent(fileName));
      return (await File.downloadFileAsync(fromUrl, target, { idempotent: true })).uri;
    } catch {
      throw new Error('Downloading image failed...');
    }
  },

  async deleteFile({ uri }) {
    try {
      new File(uri).delete();
      return true;
    } catch {
      console.warn('File deletion failed...');
      return false;
    }
  },

  shareImage: ({ type, url }) => openOverApp(() => shareAsync(url, { mimeType: type })),
};
