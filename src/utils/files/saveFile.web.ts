/*
 * Loads the whole content first, so a failed request leaves no download behind.
 */
import { fetchBlob } from './fetchBlob';
import { saveBlob } from './saveBlob';

export const saveFile = async (url: string, name: string) => saveBlob(await fetchBlob(url), name);
