/*
 * Runs `useReading` on a real `ChatChannel` whose requests go to a mock, so the number of requests
 * tells how often the channel was marked as read. `openChannel` sets up the conditions for
 * reading, starting at the end of the list; `hear` then lets a message of somebody else come in,
 * and `scrollTo` moves the reader to or away from the end.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createStore } from 'zustand/vanilla';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { missingKey } from '../../platform/encryption/missingKey';
import { CoverContext, createCover } from '../attachments/cover';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { useReading } from './useReading';

// There is no navigator around the hook here, so the screen is simply said to be focused.
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

/**
 * By default `bringInSight` finds nothing hidden, so reading goes straight on to the request.
 */
const openChannel = (texts = {}, bringInSight = async (_: string) => false) => {
  const request = jest.fn().mockResolvedValue({});
  const user = { id: '1' };
  const client = { rest: { request }, userID: user.id, user, mutedChannels: [] } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  // Read up to 1970, so that what comes later is new to him.
  const read = [{ user, last_read: new Date(0), unread_messages: 0 }];
  const config = { read_events: true, commands: [], max_message_length: 5000 };
  channel.load({ channel: { ...channel.data, config }, messages: [], read });
  const hasKeys = createStore(() => ({ [channel.cid]: true }));
  const context = { decryptedTexts: { hasKeys, ...texts } };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={context as unknown as ChatContextValue}>
      <CoverContext value={createCover()}>{children}</CoverContext>
    </ChatContext>
  );
  const { rerender } = renderHook(
    ({ isAtEnd }: { isAtEnd: boolean }) => useReading(channel, isAtEnd, bringInSight),
    { wrapper, initialProps: { isAtEnd: true } },
  );
  const hear = (id: string, text?: string) =>
    act(async () => {
      // Later than what was read, though both may come within a millisecond.
      const created_at = new Date(Math.max(Date.now(), Number(channel.lastRead()) + 1));
      const message = { id, text, type: 'regular' as const, created_at };
      channel.hear({ type: 'message.new', message: { ...message, user: { id: '2' } } });
    });
  const scrollTo = (isAtEnd: boolean) => act(async () => rerender({ isAtEnd }));
  return { request, channel, hear, scrollTo };
};

test('what the doctor has before him counts as read, even if one request fails', async () => {
  const { request, hear } = openChannel();
  // Only the first request fails. The hook swallows the error, and the next message makes it try
  // again.
  request.mockRejectedValueOnce(new Error('No answer'));
  await hear('a');
  expect(request).toHaveBeenCalledTimes(1);
  await hear('b');
  expect(request).toHaveBeenCalledTimes(2);
});

test('a text counts as read only once its key has come, but for what can never be read', async () => {
  let result: DecryptedText = { failure: new Error('Rubbish') };
  const watchers = new Set<() => void>();
  const { request, hear } = openChannel({
    // 'a' and 'b' share `result`, which the test changes as it goes; from 'c' on the texts can be
    // read at once.
    read: ({ id }: ChatMessage) => (id > 'b' ? { text: 'Vâng' } : result),
    watch: (_: unknown, __: unknown, onChange: () => void) => {
      watchers.add(onChange);
      return () => watchers.delete(onChange);
    },
  });
  await hear('a', 'sealed');
  expect(request).toHaveBeenCalledTimes(1);
  result = { failure: missingKey('3') };
  // Five readable messages follow 'b', yet it still holds back the read mark: the hook looks at
  // everything from the oldest unread message on, not just at the latest few.
  for (const id of 'bcdefg') await hear(id, 'sealed');
  expect(request).toHaveBeenCalledTimes(1);
  result = { text: 'Ngưng heparin' };
  // Changing `result` alone goes unnoticed; the hook reads the texts again when its watchers are
  // told.
  await act(async () => {
    for (const tell of watchers) tell();
  });
  expect(request).toHaveBeenCalledTimes(2);
});

test('an order that a long text has pushed out of sight counts as read only after it was there', async () => {
  // Only the first call says that the order was hidden, as if the list had to scroll up to it.
  const bringInSight = jest.fn(async (_: string) => false).mockResolvedValueOnce(true);
  const { request, hear, scrollTo } = openChannel({}, bringInSight);
  await scrollTo(false);
  await hear('order');
  await hear('protocol');
  await scrollTo(true);
  // It is asked for the oldest unread message, not the newest. As that was hidden, no request
  // follows until he has left the end and come back.
  expect(bringInSight.mock.calls).toEqual([['order']]);
  await scrollTo(false);
  expect(request).not.toHaveBeenCalled();
  await scrollTo(true);
  expect(request).toHaveBeenCalledTimes(1);
});
