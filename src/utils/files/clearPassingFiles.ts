import { Directory, Paths } from 'expo-file-system';
// biome-ignore lint/plugin: nothing is drawn here
import { Image } from 'expo-image';

/** Where the pickers, the resizing of photos and waiting messages leave their copies */
const FOLDERS = ['chat-files', 'DocumentPicker', 'ImageManipulator', 'ImagePicker'];

/** Our own copies, and what was being loaded */
const PASSING = /^[\da-f-]{36}(\.\w+)?$|\.part$/i;

/** Photos, films and documents that lie readable on the phone */
export const clearPassingFiles = async () => {
  for (const name of FOLDERS) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
  for (const entry of Paths.cache.list()) if (PASSING.test(entry.name)) entry.delete();
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
};
