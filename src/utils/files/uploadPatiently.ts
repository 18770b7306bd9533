/**
 * Lets an upload take as long as it needs. It is given up when nothing has been sent for `patience`
 * milliseconds: then the connection is dead, not slow.
 */
export const uploadPatiently = async <Answer>(
  patience: number,
  send: (signal: AbortSignal, onProgress: () => void) => Promise<Answer>,
  signal?: AbortSignal,
) => {
  const controller = new AbortController();
  const stop = () => controller.abort();
  let timer = setTimeout(stop, patience);
  if (signal?.aborted) stop();
  signal?.addEventListener('abort', stop);
  try {
    return await send(controller.signal, () => {
      clearTimeout(timer);
      timer = setTimeout(stop, patience);
    });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', stop);
  }
};
