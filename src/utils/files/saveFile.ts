import { fetchFile } from './fetchFile';

/** Saves a file of the network where the doctor finds it: in the app's own folder. */
export const saveFile = async (url: string, name: string) => {
  await fetchFile(url, name, 'document');
};
