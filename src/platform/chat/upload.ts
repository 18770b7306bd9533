import { fileName } from '../../utils/fileName';
import { FORM_HEADERS, formDataOf } from '../../utils/formData';
import type { ChatRest } from './ChatRest';

type Picked = { uri: string; name?: string; type?: string };
type Uploaded = { file: string; thumb_url?: string };

/** Sends a local file (`file:`, `content:`, `blob:` or `data:`) for as long as it takes. */
export const upload = async (
  rest: ChatRest,
  path: string,
  { uri, name, type = 'application/octet-stream' }: Picked,
  signal?: AbortSignal,
) => {
  const ownName = uri.startsWith('data:') ? 'file' : fileName(uri, 'bin');
  const file = { uri, name: name ?? ownName, type };
  const form = await formDataOf([['file', file]]);
  return rest.request<Uploaded>('POST', path, form, {
    timeout: 0,
    signal,
    headers: FORM_HEADERS,
  });
};
