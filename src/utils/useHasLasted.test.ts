/*
 * Steps fake timers through a flag that goes on and off, and collects what the hook says each
 * time.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useHasLasted } from './useHasLasted';

it('says nothing of what comes and goes, however often', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook((isSo: boolean) => useHasLasted(isSo, 1000), {
    initialProps: true,
  });
  const after = (time: number) => {
    act(() => jest.advanceTimersByTime(time));
    return result.current;
  };
  const seen = [after(900)];
  rerender(false);
  seen.push(after(900));
  rerender(true);
  // The earlier 900 ms don't count: a new timer began with this `true`, so only 900 + 100 reaches
  // the limit.
  seen.push(after(900), after(100));
  rerender(false);
  seen.push(result.current);
  rerender(true);
  seen.push(after(900));
  expect(seen).toEqual([false, false, false, true, false, false]);
});
