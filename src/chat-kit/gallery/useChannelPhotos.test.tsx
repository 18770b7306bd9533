/*
 * Checks that the hook starts with the photos it is given and then adds pages of a faked search
 * without leaving a gap. open renders the hook with a client that can only search, and returns
 * what was shown before and after the first load.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { ChatMessage } from '../../platform/chat/records';
import { ChatContext, type ChatContextValue } from '../root/ChatContext';
import { photosOf } from './photosOf';
import { useChannelPhotos } from './useChannelPhotos';

/** The photos of a channel by the hour in which they were sent, one in each message */
const message = (hour: number): ChatMessage => ({
  ...{ id: `m${hour}`, cid: 'messaging:a', type: 'regular' },
  created_at: new Date(hour * 3_600_000),
  attachments: [{ type: 'image', image_url: `https://a/${hour}.png` }],
});
/**
 * Newest first, from hour 249 down to 0, the order on which the hook relies to close the gap.
 */
const ALL = Array.from({ length: 250 }, (_, hour) => message(249 - hour));

const open = async (...hours: number[]) => {
  // At offset 200 only 50 of the 100 wanted are left, and by such a short page the hook knows that
  // nothing older follows.
  const search = jest.fn(async (_channels, _types, { limit, offset }) => ({
    results: ALL.slice(offset, offset + limit).map((found) => ({ message: found })),
  }));
  const photos = photosOf(hours.map(message));
  const [start] = photos;
  if (!start) throw new Error('Nothing to open');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={{ client: { search } } as unknown as ChatContextValue}>
      {children}
    </ChatContext>
  );
  const { result } = renderHook(useChannelPhotos, { wrapper, initialProps: { photos, start } });
  const shown = () => result.current.photos.map(({ messageId }) => Number(messageId.slice(1)));
  // Read before the search of the mount has settled, which the empty act below waits for.
  const first = shown();
  await act(async () => {});
  return { first, shown, search, loadOlder: () => act(() => result.current.loadOlder()) };
};

it('shows the given photos at once and leaves out none between them and the newest', async () => {
  const { first, shown, search, loadOlder } = await open(101, 102);
  expect(first).toEqual([101, 102]);
  // The first page, 249 to 150, doesn't reach the newest given photo, 102. The second goes down to
  // 50, so the loop ends there.
  expect(search).toHaveBeenCalledTimes(2);
  expect(shown()).toEqual(Array.from({ length: 200 }, (_, place) => place + 50));

  await loadOlder();
  // The call before has fetched the last 50 and ended the search. This one returns without asking,
  // hence three searches and not four.
  await loadOlder();
  expect(shown()).toHaveLength(250);
  expect(search).toHaveBeenCalledTimes(3);
});
