import { File } from 'expo-file-system';

/** What the phone knows of a local file. */
export const fileInfo = async (uri: string) => {
  const { name, type, size } = new File(uri);
  return { name, type, size };
};
