/*
 * Plays the app's start against a faked navigation state. `show` swaps the screen names, calls the
 * listener that `whenAppIsOpen` registered, if one is left, and runs the timers, so that the
 * settling delay is over before a test looks at `open`.
 */
import { navigationRef } from './navigationService';
import { whenAppIsOpen } from './whenAppIsOpen';

const screens = { current: undefined as string[] | undefined };
let tell = () => {};
const show = (...names: string[]) => {
  screens.current = names;
  tell();
  jest.runAllTimers();
};

beforeEach(() => {
  jest.useFakeTimers();
  screens.current = undefined;
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getRootState').mockImplementation(() => {
    const { current: routeNames } = screens;
    // Without names the only route has no `state`, as while the splash is in front;
    // `whenAppIsOpen` then waits instead of deciding.
    return { index: 0, routes: [{ state: routeNames && { routeNames } }] } as never;
  });
  jest.spyOn(navigationRef, 'addListener').mockImplementation((_, listener) => {
    tell = listener as () => void;
    return () => {
      tell = () => {};
    };
  });
});

test('a notice that starts the app opens behind the splash', () => {
  const open = jest.fn();
  whenAppIsOpen(open);
  expect(open).not.toHaveBeenCalled();
  show('TabBar');
  expect(open).toHaveBeenCalledTimes(1);
});

test('a notice that is tapped at the sign-in opens nothing for whoever signs in next', () => {
  const open = jest.fn();
  show('LoginScreen');
  // The sign-in counts as started, so no listener is added and the later `TabBar` reaches nobody.
  whenAppIsOpen(open);
  show('TabBar');
  expect(open).not.toHaveBeenCalled();
});
