/*
 * Checks where the list opens when there are unread messages, and when the phone's store is asked
 * for more of them. A plain object stands in for the channel, with ids equal to the times, so that
 * each expected id can be read off the numbers.
 */
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { findFirstUnread, loadFirstUnread } from './firstUnread';

/** A message each minute; the doctor has read up to the tenth. */
const channelWith = (minutes: number[], unread: number) =>
  ({
    lastRead: () => new Date(10),
    countUnread: () => unread,
    isOwn: () => false,
    state: {
      messages: minutes.map((minute) => ({
        id: `${minute}`,
        user: { id: '7' },
        created_at: new Date(minute),
      })),
    },
  }) as unknown as ChatChannel;

test('leads to the first of many unread messages, but not back to those seen meanwhile', () => {
  const channel = channelWith([9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19], 9);
  expect(findFirstUnread(channel)).toBe('11');
  // Of eleven messages, '14' has five before it, so six are left from there on, more than the four
  // seen together.
  expect(findFirstUnread(channel, new Date(13))).toBe('14');
  expect(findFirstUnread(channel, new Date(19))).toBeUndefined();
  // Here '11' is third of four: only two are left from it on, so no jump is needed.
  expect(findFirstUnread(channelWith([9, 10, 11, 12], 2))).toBeUndefined();
});

test('what the chat itself says hides no unread message', () => {
  const channel = channelWith([9, 10, 11, 12, 13, 14, 15], 1);
  for (const message of channel.state.messages.slice(3)) message.type = 'system';
  expect(findFirstUnread(channel)).toBe('11');
});

test('without a connection the phone gives what is unread before the loaded messages', async () => {
  const loadMessages = jest.fn();
  const store = { loadMessages } as unknown as ChatStore;
  await loadFirstUnread(channelWith([10, 11, 12, 13, 14, 15], 5), store);
  expect(loadMessages).not.toHaveBeenCalled();
  // The oldest loaded message, 36, is later than the read time, 10, so there is a gap. The limit
  // is the larger of 30 unread and a page of 25.
  const channel = channelWith([36, 37, 38, 39, 40], 30);
  await loadFirstUnread(channel, store);
  expect(loadMessages).toHaveBeenCalledWith(channel, { id_lt: '36', limit: 30 });
});
