/*
 * Runs the hook on fake time with a counter in place of the film's pictures.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useStandstill } from './useStandstill';

test('a camera that sends nothing new for some seconds has frozen, until it goes on or is gone', () => {
  jest.useFakeTimers();
  const tell = jest.fn();
  let pictures = 0;
  const { rerender } = renderHook(
    ({ isShown }: { isShown: boolean }) => useStandstill(isShown, () => pictures, tell),
    { initialProps: { isShown: true } },
  );
  const after = (seconds: number, perSecond: number) => {
    for (let second = 0; second < seconds; second += 1) {
      pictures += perSecond;
      act(() => jest.advanceTimersByTime(1000));
    }
    return tell.mock.lastCall?.[0];
  };
  // The calls run in order and build on each other: three seconds without a picture are too few,
  // five reach the limit of four, and one new picture sets the count back to 0.
  expect([after(9, 1), after(3, 0), after(2, 0), after(1, 1)]).toEqual([false, false, true, false]);
  expect(after(5, 0)).toBe(true);
  rerender({ isShown: false });
  expect(tell.mock.lastCall).toEqual([false]);
});
