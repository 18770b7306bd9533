/*
 * A browser can't send a bare `{ uri }`, so the content is fetched first.
 */
import { fetchBlob } from '../../utils/files/fetchBlob';

export const fileContent = (uri: string): Promise<unknown> => fetchBlob(uri);
