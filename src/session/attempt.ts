import { logFailure } from '../utils/logFailure';

/** Runs something whose failure must not stop the rest. */
export const attempt = async <Value>(what: string, run: () => Value | Promise<Value>) => {
  try {
    return await run();
  } catch (failure) {
    logFailure(what, failure);
  }
};
