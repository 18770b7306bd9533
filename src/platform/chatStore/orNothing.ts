import { inTime } from '../../utils/inTime';

const PATIENCE = 2000;

/** A store that fails, or that a sleeping tab of the browser has, holds up no screen. */
export const orNothing = async <Value>(work: Promise<Value>, patience = PATIENCE) => {
  try {
    return await inTime(patience, work);
  } catch (failure) {
    console.warn('The chat store:', (failure as Error).message);
    return undefined;
  }
};
