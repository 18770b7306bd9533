/*
 * Runs the scrolling hooks against fake lists that hold just the members a case needs, and checks
 * which scroll calls come out. `resize` feeds heights to `useSteadyEnd`; the other cases await the
 * function that `useBringInSight` returns, which really waits for its measuring time.
 */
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
  // The first height is only remembered, as there is no former one to compare; the second makes
  // the list scroll.
  for (const height of heights)
    result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent);
  return list;
};

test('a message that has just been sent stays in sight; who reads further up keeps his place', () => {
  expect(resize(Date.now(), [525, 733]).scrollToEnd).toHaveBeenCalledTimes(1);
  // With `sentAt` 0 the sending is long past, and 964 + 525 = 1489 is far from the end at 1997. To
  // keep the lowest visible line in place, the offset becomes 1489 - 733 = 756.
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
      // An offset of 24 is more than the margin of 8, so the hook scrolls in both cases. What
      // differs is only whether the end is still in sight afterwards, which decides the result.
      anchorVisibleContent: () => ({ key: 'protocol', offset: 24 }),
      scrollToKey: jest.fn(),
      getState: () => ({ isWithinMaintainScrollAtEndThreshold: isAllInSight }),
    };
    const list = { current: current as unknown as LegendListRef };
    const channel = { state: { messages: [] } } as unknown as ChatChannel;
    const { result } = renderHook(() => useBringInSight(list, channel, { isAtEnd: true }));
    expect(await result.current('protocol')).toBe(isHidden);
    expect(current.scrollToKey).toHaveBeenCalledTimes(1);
  },
);

test('whoever has chosen to go to the newest message stays there when older unread ones are loaded', async () => {
  const scrollToKey = jest.fn();
  const list = {
    current: {
      anchorVisibleContent: () => ({ key: '', offset: 24 }),
      scrollToKey,
      getState: () => ({}),
    },
  } as unknown as { current: LegendListRef };
  const [older, newest, news] = [1, 2, 3].map((minute) => ({
    id: `${minute}`,
    created_at: `2026-12-30T08:0${minute}:00Z`,
  }));
  const state = { messages: [newest], lastLoaded: newest };
  const channel = { state } as unknown as ChatChannel;
  const { result } = renderHook(() =>
    useBringInSight(list, channel, { isAtEnd: true, isChosen: true }),
  );
  // Changed only after rendering: on mount the hook has noted the time of `lastLoaded`, 08:02, as
  // passed. The message of 08:01 is therefore left alone, while that of 08:03 is scrolled to.
  state.messages = [older, newest, news];
  expect(await result.current('1')).toBe(false);
  expect(scrollToKey).not.toHaveBeenCalled();
  await result.current('3');
  expect(scrollToKey).toHaveBeenCalledTimes(1);
});
