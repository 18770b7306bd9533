import type { LegendListRef } from '@legendapp/list/react-native';
import { renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useBringInSight, useSteadyEnd } from './usePlaceInList';

/** The list's height changes, while it believes that the doctor has scrolled up. */
const resize = (sentAt: number, heights: [number, number]) => {
  const list = {
    getState: () => ({ isFollowingEnd: false, scroll: 964, contentLength: 1997 }),
    scrollToEnd: jest.fn(),
    scrollToOffset: jest.fn(),
  };
  const current = list as unknown as LegendListRef;
  const { result } = renderHook(() => useSteadyEnd({ current }, { current: sentAt }));
  for (const height of heights)
    result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent);
  return list;
};

test('a message that has just been sent stays in sight; who reads further up keeps his place', () => {
  expect(resize(Date.now(), [525, 733]).scrollToEnd).toHaveBeenCalledTimes(1);
  const { scrollToEnd, scrollToOffset } = resize(0, [525, 733]);
  expect(scrollToEnd).not.toHaveBeenCalled();
  expect(scrollToOffset).toHaveBeenCalledWith({ offset: 756, animated: false });
  // He has scrolled up at once, and the line is lost.
  expect(resize(Date.now(), [733, 674]).scrollToEnd).not.toHaveBeenCalled();
});

test.each([
  [false, true],
  [true, false],
])(
  'a text whose first line was above the screen is all in sight: %s',
  async (isAllInSight, isHidden) => {
    const current = {
      anchorVisibleContent: () => ({ key: 'protocol', offset: 24 }),
      scrollToKey: jest.fn(),
      getState: () => ({ isWithinMaintainScrollAtEndThreshold: isAllInSight }),
    };
    const list = { current: current as unknown as LegendListRef };
    const { result } = renderHook(() =>
      useBringInSight(list, {} as ChatChannel, { isAtEnd: true }),
    );
    expect(await result.current('protocol')).toBe(isHidden);
    expect(current.scrollToKey).toHaveBeenCalledTimes(1);
  },
);
