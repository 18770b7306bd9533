import { wait } from '../../utils/wait';
import { callsOnScreen } from './callsOnScreen';

/** So long a call may take to be there after its push. */
const COMING_TIME = 20_000;

/** For Android, which lets the app work in the background only as long as it has something to do. */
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
