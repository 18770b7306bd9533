/** Keeps what was loaded. After a failure, the next one who asks tries again. */
export const loadOnce = <Answer>(load: () => Promise<Answer>) => {
  let loaded: Promise<Answer> | undefined;
  return () => {
    loaded ??= load().catch((failure) => {
      loaded = undefined;
      throw failure;
    });
    return loaded;
  };
};
