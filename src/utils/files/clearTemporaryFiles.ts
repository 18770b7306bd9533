import { Directory, File, Paths } from 'expo-file-system';
// biome-ignore lint/plugin: nothing is drawn here
import { Image } from 'expo-image';

/** Where the pickers, the resizing and sharing of photos, and waiting messages leave their copies */
const FOLDERS = [
  'chat-files',
  'DocumentPicker',
  'expo-sharing-tmp',
  'ImageManipulator',
  'ImagePicker',
];

/** Photos, films and documents that lie readable on the phone; what `isNeeded` stays. */
export const clearTemporaryFiles = async (isNeeded: (name: string) => boolean) => {
  for (const name of FOLDERS) {
    const folder = new Directory(Paths.cache, name);
    const copies = folder.exists ? folder.list() : [];
    for (const copy of copies) if (!isNeeded(copy.name)) copy.delete();
  }
  // What was shown or shared lies there under names of all kinds, beside the log for developers.
  for (const entry of Paths.cache.list())
    if (entry instanceof File && entry.extension !== '.log' && !isNeeded(entry.name))
      entry.delete();
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
};
