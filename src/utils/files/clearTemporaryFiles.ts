import { Directory, File, Paths } from 'expo-file-system';
// biome-ignore lint/plugin: nothing is drawn here
import { Image } from 'expo-image';

/** Where the pickers, the resizing of photos and waiting messages leave their copies */
const FOLDERS = ['chat-files', 'DocumentPicker', 'ImageManipulator', 'ImagePicker'];

/** Photos, films and documents that lie readable on the phone */
export const clearTemporaryFiles = async () => {
  for (const name of FOLDERS) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
  // What was shown or shared lies there under names of all kinds, beside the log for developers.
  for (const entry of Paths.cache.list())
    if (entry instanceof File && entry.extension !== '.log') entry.delete();
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
};
