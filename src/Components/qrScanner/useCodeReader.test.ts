/*
 * Checks on fake timers that a code held in view is followed once, and once more after each
 * absence.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useCodeReader } from './useCodeReader';

jest.mock('../../navigation/useOwnScreen', () => ({ useOwnScreen: () => ({}) }));

it('reads a code again as soon as it has left the picture and come back', async () => {
  jest.useFakeTimers();
  const follow = jest.fn(async () => {});
  const { onCameraRead } = renderHook(() => useCodeReader(follow)).result.current;
  const look = async (seconds: number) => {
    for (let quarter = 0; quarter < seconds * 4; quarter++) {
      await act(async () => onCameraRead('voucher'));
      jest.advanceTimersByTime(250);
    }
  };
  await look(10);
  expect(follow).toHaveBeenCalledTimes(1);
  // The last read is already 250 ms old when a gap begins, so the next comes after 1750 ms, past
  // the hook's 1500. Two gaps add two calls to the first.
  for (const _ of 'ab') {
    jest.advanceTimersByTime(1500);
    await look(1);
  }
  expect(follow).toHaveBeenCalledTimes(3);
});
