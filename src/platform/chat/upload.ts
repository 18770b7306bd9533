import { fileName } from '../../utils/fileName';
import { FORM_HEADERS, formDataOf } from '../../utils/formData';
import type { ChatRest } from './ChatRest';

type Picked = { uri: string; name?: string; type?: string };
type Uploaded = { file: string; thumb_url?: string };

export type UploadOptions = { signal?: AbortSignal; onProgress?: (progress: number) => void };

/** Sends a local file (`file:`, `content:`, `blob:` or `data:`) for as long as it takes. */
export const upload = async (
  rest: ChatRest,
  path: string,
  { uri, name, type = 'application/octet-stream' }: Picked,
  options: UploadOptions = {},
) => {
  const ownName = uri.startsWith('data:') ? 'file' : fileName(uri, 'bin');
  const file = { uri, name: name ?? ownName, type };
  const form = await formDataOf([['file', file]]);
  return rest.request<Uploaded>('POST', path, form, {
    ...options,
    timeout: 0,
    headers: FORM_HEADERS,
  });
};
