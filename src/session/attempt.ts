/**
 * Runs something whose failure must not stop the rest. It logs only the message of the failure,
 * never its data.
 */
export const attempt = async <Value>(what: string, run: () => Value | Promise<Value>) => {
  try {
    return await run();
  } catch (failure) {
    console.warn(`${what}:`, (failure as Error | undefined)?.message);
  }
};
