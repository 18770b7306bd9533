/** Runs a step whose failure is logged and passed on. The log takes the message only, never the data. */
export const logged = async <Value>(label: string, run: () => Value | Promise<Value>) => {
  try {
    return await run();
  } catch (failure) {
    console.log(`${label}: ${failure}`);
    throw failure;
  }
};

/** Such a step whose failure the caller doesn't see. */
export const loggedOnly = <Value>(label: string, run: () => Value | Promise<Value>) =>
  logged(label, run).catch(() => undefined);
