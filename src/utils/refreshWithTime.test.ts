/*
 * Runs the timer on a fake clock and counts the refreshes through a `focusManager` listener, which
 * `refreshScreens` sets off.
 */
import { focusManager, onlineManager } from '@tanstack/react-query';
import { refreshWithTime } from './refreshWithTime';

const MINUTE = 60_000;

it('reads anew what stands open, and soon after a sleep, but not without a network', () => {
  jest.useFakeTimers();
  const read = jest.fn();
  const unsubscribe = focusManager.subscribe(read);
  const stop = refreshWithTime();
  jest.advanceTimersByTime(4 * MINUTE);
  expect(read).not.toHaveBeenCalled();
  jest.advanceTimersByTime(MINUTE);
  expect(read).toHaveBeenCalledTimes(1);

  // Moves the clock alone, as a sleep does: the next look finds more than five minutes gone and
  // refreshes once.
  jest.setSystemTime(Date.now() + 600 * MINUTE);
  jest.advanceTimersByTime(MINUTE);
  expect(read).toHaveBeenCalledTimes(2);

  onlineManager.setOnline(false);
  jest.advanceTimersByTime(6 * MINUTE);
  expect(read).toHaveBeenCalledTimes(2);
  onlineManager.setOnline(true);
  stop();
  unsubscribe();
});
