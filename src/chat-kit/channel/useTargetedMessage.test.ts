/*
 * Runs the hook by itself under fake timers, with `bring` stubbed and the alert mocked, to check
 * when a highlight ends and when a failed jump is reported.
 */
import { act, renderHook } from '@testing-library/react-native';
import { showAlert } from '../../utils/showAlert';
import { useTargetedMessage } from './useTargetedMessage';

jest.mock('../../utils/showAlert');

beforeEach(() => jest.useFakeTimers());

test('the message at which a chat opens stands out for a moment, however late it comes', async () => {
  const bring = async () => {};
  const { result, rerender } = renderHook(
    ({ place }: { place?: { id?: string; number: number } }) => useTargetedMessage(bring, place),
    { initialProps: {} },
  );
  await act(() => jest.advanceTimersByTimeAsync(5000));
  // The place comes after 5000 ms, longer than the 3000 ms of a highlight, so the time must be
  // counted from its arrival and not from the mount.
  rerender({ place: { id: 'm1', number: 1 } });
  expect(result.current.targetedMessage.id).toBe('m1');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(result.current.targetedMessage.id).toBeUndefined();
});

test('a jump that fails is told only to who still waits for it', async () => {
  const bring = () => Promise.reject(new Error('Network Error'));
  const { result, unmount } = renderHook(() => useTargetedMessage(bring));
  await act(() => result.current.goToMessage('m1'));
  expect(showAlert).toHaveBeenCalledTimes(1);
  unmount();
  // The jump still ends without throwing, but the count of alerts stays at 1.
  await result.current.goToMessage('m1');
  expect(showAlert).toHaveBeenCalledTimes(1);
});
