/** A service that fails doesn't hold up the others. The log takes the message only, never the data. */
export const attempt = async <Value>(what: string, run: () => Value | Promise<Value>) => {
  try {
    return await run();
  } catch (failure) {
    console.warn(`${what}:`, (failure as Error | undefined)?.message);
  }
};
