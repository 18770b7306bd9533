import { liveRooms } from './liveRooms';
import { navigationRef } from './navigationService';

/** A navigator obeys only a moment after it has appeared. */
const SETTLE_TIME = 100;

/** The screens that can be opened after the splash: those of the app, or only the sign-in. */
const screensAfterStart = () => {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root?.routes[root.index]?.state?.routeNames;
};

/** Runs as soon as the tabs are there; never, when the start ends at the sign-in. */
export const whenAppIsOpen = (run: () => void) => {
  if (screensAfterStart()?.includes('TabBar')) {
    liveRooms.shrink();
    run();
    return;
  }
  // Whoever listens before the navigator is there can be heard twice, and would lead back here.
  let isOver = false;
  const stop = navigationRef.addListener('state', () => {
    const screens = screensAfterStart();
    if (!screens || isOver) return;
    isOver = true;
    stop();
    if (screens.includes('TabBar')) setTimeout(run, SETTLE_TIME);
  });
};
