import type { LegendListRef } from '@legendapp/list/react-native';
import { renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useSteadyEnd } from './usePlaceInList';

/** The composer becomes small again, while the list believes that the doctor has scrolled up. */
const shrinkComposer = (sentAt: number) => {
  const list = {
    getState: () => ({ isFollowingEnd: false, scroll: 964, contentLength: 1997 }),
    scrollToEnd: jest.fn(),
    scrollToOffset: jest.fn(),
  };
  const current = list as unknown as LegendListRef;
  const { result } = renderHook(() => useSteadyEnd({ current }, { current: sentAt }));
  for (const height of [525, 733])
    result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent);
  return list;
};

test('a message that has just been sent stays in sight; who reads further up keeps his place', () => {
  expect(shrinkComposer(Date.now()).scrollToEnd).toHaveBeenCalledTimes(1);
  const { scrollToEnd, scrollToOffset } = shrinkComposer(0);
  expect(scrollToEnd).not.toHaveBeenCalled();
  expect(scrollToOffset).toHaveBeenCalledWith({ offset: 756, animated: false });
});
