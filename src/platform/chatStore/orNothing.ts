import { logFailure } from '../../utils/logFailure';
import { withTimeout } from '../../utils/withTimeout';

const PATIENCE = 2000;

/**
 * For questions to the store that a screen waits for: gives nothing if the store fails or takes too
 * long, as when the browser tab that owns it is asleep.
 */
export const orNothing = async <Value>(work: Promise<Value>, patience = PATIENCE) => {
  try {
    return await withTimeout(patience, work);
  } catch (failure) {
    logFailure('The chat store', failure);
    return undefined;
  }
};
