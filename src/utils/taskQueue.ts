/** For tasks of which each begins only when the one before has ended, however that went. */
export const taskQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <Value>(task: () => Promise<Value>) => {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
};
