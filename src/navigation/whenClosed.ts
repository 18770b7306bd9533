import { navigationRef, type RouteName } from './navigationService';

type State = { routes: { name: string; state?: unknown }[] };

const isOpen = (name: string, state: unknown): boolean =>
  !!(state as State | undefined)?.routes.some(
    (route) => route.name === name || isOpen(name, route.state),
  );

/** Runs at the next change after which no screen of this name is open, however it was left. */
export const whenClosed = (name: RouteName, run: () => void) => {
  const stop = navigationRef.addListener('state', () => {
    if (isOpen(name, navigationRef.getRootState())) return;
    stop();
    run();
  });
};
