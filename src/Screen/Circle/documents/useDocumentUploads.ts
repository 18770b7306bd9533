/*
 * Takes each file through two steps: its bytes go to the object store, then the stored file is
 * added to the circle. The uploads state holds one row per file until it is added or cancelled,
 * and a map beside it holds the controllers that can abort the transfers. A failed row keeps what
 * it has reached, so retry and cancel can tell from its key which step was left open.
 */
import { useEffect, useRef, useState } from 'react';
import { thenReload } from '../../../api/reload';
import { useText } from '../../../i18n/useText';
import { useUnsavedGuard } from '../../../navigation/useUnsavedGuard';
import { createStorageClient } from '../../../platform/storage/StorageClient';
import { getToken } from '../../../session/currentSession';
import type { FilePart } from '../../../utils/files/filePart';
import { settings } from '../../../utils/settings';
import { tell } from '../../../utils/tell';
import type { useCircleChange } from '../shared/useCircleChange';
import { addFile, reloadDocuments, withdrawFile } from './queries';
import type { Place } from './records';
import { uploadFileByAwsS3 } from './uploadFileByAwsS3';

export type Upload = {
  id: number;
  file: FilePart;
  /** From 0 to 1 */
  progress: number;
  /**
   * A failed upload without a key starts again from the bytes; one with a key only has to be added
   * to the circle.
   */
  hasFailed: boolean;
  /** Its key in the object store, once it is uploaded. It still has to be added to the circle. */
  key?: string;
};

/** Files on their way into a folder, side by side. They stop when the doctor leaves it. */
export const useDocumentUploads = (
  place: Place,
  remove: ReturnType<typeof useCircleChange>['change'],
) => {
  const t = useText();
  const [uploads, setUploads] = useState<Upload[]>([]);
  // One map for the life of the hook. It is changed in place, as nothing drawn depends on it.
  const [running] = useState(() => new Map<number, AbortController>());
  const lastId = useRef(0);
  useUnsavedGuard(uploads.length > 0);

  useEffect(
    () => () => {
      for (const controller of running.values()) controller.abort();
    },
    [running],
  );

  // Uploads run side by side, so each change builds on the latest list. An id that has been
  // dropped matches nothing, and late progress is thus ignored.
  const change = (id: number, changes: Partial<Upload>) =>
    setUploads((all) => all.map((one) => (one.id === id ? { ...one, ...changes } : one)));

  const drop = (id: number) => setUploads((all) => all.filter((one) => one.id !== id));

  const cancel = async ({ id, file: { name }, key }: Upload) => {
    running.get(id)?.abort();
    // Without a key the file can't be in the circle yet. With one, an earlier try may have added
    // it, so it is withdrawn first, and the row stays if that fails.
    if (!key) return drop(id);
    await remove(async () => {
      await withdrawFile(place, { name, file_name: key });
      drop(id);
    });
  };

  /** Files that are chosen together share a client, and so its credentials. */
  const newTarget = () => ({
    client: createStorageClient({ ...settings.objectStore, getToken }),
    circleId: place.circleId,
  });

  const run = async ({ id, file, key }: Upload, target: ReturnType<typeof newTarget>) => {
    const controller = new AbortController();
    const { signal } = controller;
    running.set(id, controller);
    const onProgress = (progress: number) => change(id, { progress });
    try {
      const file_name = key ?? (await uploadFileByAwsS3(target, file, { signal, onProgress }));
      // The transfer may finish just as it is cancelled; the file must not be added then.
      if (signal.aborted) return;
      // The key is kept before the file is added. If adding fails, a retry can look for this very
      // key instead of uploading the file again under a new one.
      change(id, { key: file_name });
      await thenReload(addFile(place, { file_name, name: file.name }, !!key), () =>
        reloadDocuments(place.circleId),
      );
      drop(id);
      tell(t('utils.uploadFileSuccessfully'), { at: 'bottom' });
    } catch {
      // An aborted transfer was stopped on purpose, so it isn't reported as a failure.
      if (signal.aborted) return;
      change(id, { hasFailed: true });
      tell(t('utils.uploadFileFail'), { more: t('common.tryAgain') });
    }
  };

  const start = (files: FilePart[]) => {
    const target = newTarget();
    const added = files.map((file): Upload => {
      lastId.current += 1;
      return { id: lastId.current, file, progress: 0, hasFailed: false };
    });
    setUploads((all) => [...all, ...added]);
    for (const upload of added) void run(upload, target);
  };

  const retry = (upload: Upload) => {
    change(upload.id, { hasFailed: false, progress: 0 });
    // The key is read from the row as it was passed in, and the retry gets a client of its own.
    void run(upload, newTarget());
  };

  return { uploads, start, retry, cancel };
};
