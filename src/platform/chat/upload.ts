import { fileName } from '../../utils/files/fileName';
import { FORM_HEADERS, formDataOf } from '../../utils/files/formData';
import { uploadPatiently } from '../../utils/files/uploadPatiently';
import type { ChatRest } from './ChatRest';

type Picked = { uri: string; name?: string; type?: string };
type Uploaded = { file: string; thumb_url?: string };

export type UploadOptions = { signal?: AbortSignal; onProgress?: (progress: number) => void };

/** An upload is given up when nothing has been sent for this many times the usual timeout. */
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

  return uploadPatiently(
    PATIENCE * rest.timeout,
    (ownSignal, hasMoved) =>
      rest.request<Uploaded>('POST', path, form, {
        timeout: 0,
        headers: FORM_HEADERS,
        signal: ownSignal,
        onProgress: (progress) => {
          hasMoved();
          onProgress?.(progress);
        },
      }),
    signal,
  );
};
