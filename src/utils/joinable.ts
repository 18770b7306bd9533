/** Whoever calls it while it is running joins in, and gets the same answer. */
export const joinable = <Answer>(run: () => Promise<Answer>) => {
  let running: Promise<Answer> | undefined;
  return () => {
    running ??= run().finally(() => {
      running = undefined;
    });
    return running;
  };
};
