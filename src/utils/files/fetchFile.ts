import { File, Paths } from 'expo-file-system';

/** Brings a file of the network into one of the app's folders: whole, or not at all. */
export const fetchFile = async (url: string, name: string, folder: 'document' | 'cache') => {
  const part = new File(Paths.cache, `${Date.now()}-${Math.random()}.part`);
  try {
    await File.downloadFileAsync(url, part);
    // Given by itself, a name keeps its brackets, which Android's addresses can't have.
    const place = `${Paths[folder].uri}/${encodeURIComponent(name)}`;
    await part.move(new File(place), { overwrite: true });
    return part;
  } catch (failure) {
    if (part.exists) part.delete();
    throw failure;
  }
};
