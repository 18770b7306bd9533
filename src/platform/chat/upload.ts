import { fileName } from '../../utils/files/fileName';
import { FORM_HEADERS, formDataOf } from '../../utils/files/formData';
import type { ChatRest } from './ChatRest';

type Picked = { uri: string; name?: string; type?: string };
type Uploaded = { file: string; thumb_url?: string };

export type UploadOptions = { signal?: AbortSignal; onProgress?: (progress: number) => void };

/**
 * An upload is given up when nothing has been sent for this many times the usual timeout: then the
 * connection is dead, not slow.
 */
const PATIENCE = 3;

/** Sends a local file (`file:`, `content:`, `blob:` or `data:`), however long that takes. */
export const upload = async (
  rest: ChatRest,
  path: string,
  { uri, name, type = 'application/octet-stream' }: Picked,
  { signal, onProgress }: UploadOptions = {},
) => {
  const ownName = uri.startsWith('data:') ? 'file' : fileName(uri, 'bin');
  const file = { uri, name: name ?? ownName, type };
  const form = await formDataOf([['file', file]]);

  const controller = new AbortController();
  const stop = () => controller.abort();
  let timer = setTimeout(stop, PATIENCE * rest.timeout);
  if (signal?.aborted) stop();
  signal?.addEventListener('abort', stop);
  try {
    return await rest.request<Uploaded>('POST', path, form, {
      timeout: 0,
      headers: FORM_HEADERS,
      signal: controller.signal,
      onProgress: (progress) => {
        clearTimeout(timer);
        timer = setTimeout(stop, PATIENCE * rest.timeout);
        onProgress?.(progress);
      },
    });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', stop);
  }
};
