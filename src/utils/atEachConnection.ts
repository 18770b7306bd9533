import { onlineManager } from '@tanstack/react-query';

/** Runs it now and whenever the network comes back. */
export const atEachConnection = (run: () => void) => {
  run();
  onlineManager.subscribe((isOnline) => {
    if (isOnline) run();
  });
};
