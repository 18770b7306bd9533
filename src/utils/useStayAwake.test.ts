/*
 * Plays a browser that drops its wake locks in the background, and checks that the hook holds one
 * again on return and none after unmounting. A set of tags stands for the locks.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useStayAwake } from './useStayAwake';

const mockLocks = new Set<string>();
jest.mock('expo-keep-awake', () => ({
  useKeepAwake: (tag: string) =>
    jest.requireActual<{ useEffect: typeof useEffect }>('react').useEffect(() => {
      mockLocks.add(tag);
      return () => void mockLocks.delete(tag);
    }, [tag]),
}));

it('keeps the screen on also after the doctor has looked at another tab', () => {
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  const turnTo = (state: AppStateStatus) =>
    act(() => {
      // Set before the listeners run, because the hook reads `currentState` again when they tell
      // it of a change.
      AppState.currentState = state;
      for (const [, listener] of listen.mock.calls) listener(state);
    });
  AppState.currentState = 'active';
  const { unmount } = renderHook(useStayAwake);
  expect(mockLocks.size).toBe(1);
  turnTo('background');
  // As the browser does
  mockLocks.clear();
  // The state is part of the tag, so the change runs the effect again and adds a lock.
  turnTo('active');
  expect(mockLocks.size).toBe(1);
  unmount();
  expect(mockLocks.size).toBe(0);
});
