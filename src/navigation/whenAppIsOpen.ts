import { liveRooms } from './liveRooms';
import { navigationRef } from './navigationService';

/** In milliseconds: a navigator ignores actions that come right after it was mounted. */
const SETTLE_TIME = 100;

/** The screens that can be opened after the splash: those of the app, or only the sign-in. */
const screensAfterStart = () => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root?.routes[root.index]?.state?.routeNames;
};

/** Runs once the tabs are mounted. Never runs at the sign-in: another doctor may be the next one. */
export const whenAppIsOpen = (run: () => void) => {
  const present = screensAfterStart();
  if (present?.includes('TabBar')) {
    liveRooms.shrink();
    run();
  }
  if (present) return;
  // A listener that is added before the navigator is ready may be called twice, and opening the
  // screen calls it again.
  let isOver = false;
  const stop = navigationRef.addListener('state', () => {
    const screens = screensAfterStart();
    if (!screens || isOver) return;
    isOver = true;
    stop();
    if (screens.includes('TabBar')) setTimeout(run, SETTLE_TIME);
  });
};
