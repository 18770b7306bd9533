import { wait } from '../../utils/wait';
import { callsOnScreen } from './callsOnScreen';

/** In milliseconds: how long a call may take to arrive after its push */
const COMING_TIME = 20_000;

/**
 * Resolves when no call is left. Android lets the app work in the background only while such a task
 * is running.
 */
export const untilCallsEnd = async () => {
  await wait(COMING_TIME);
  await new Promise<void>((resolve) => {
    const look = () => {
      if (callsOnScreen.getState().length > 0) return;
      stop();
      resolve();
    };
    const stop = callsOnScreen.subscribe(look);
    look();
  });
};
