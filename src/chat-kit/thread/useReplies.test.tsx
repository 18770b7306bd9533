/*
 * Checks that `useReplies` keeps its replies when the line is lost, and joins stored replies with
 * waiting ones. The hook runs on a real `ChatChannel` with a faked client. Two tests load a thread
 * through `openThread` and then break the line; the last one has no network from the start.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { useReplies } from './useReplies';

/**
 * The id is also the time of creation, so reply 8 is older than reply 9.
 */
const reply = (id: number) => ({
  id: String(id),
  type: 'regular' as const,
  parent_id: '7',
  created_at: new Date(id),
});

/** A thread with one answer */
const openThread = () => {
  const request = jest.fn(async () => ({ messages: [reply(8)] }));
  const client = { rest: { request }, userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  let isOnline = true;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={{ client, isOnline } as unknown as ChatContextValue}>
      {children}
    </ChatContext>
  );
  const { result, rerender } = renderHook(() => useReplies(channel, '7').replies, { wrapper });
  // Requests must fail before the channel hears of the loss, or a new one could still succeed. The
  // wrapper reads `isOnline` when it is drawn, hence the `rerender`.
  const loseLine = () => {
    request.mockRejectedValue(new Error('Network Error'));
    act(() => channel.loseLine());
    isOnline = false;
    rerender({});
  };
  return { channel, request, result, loseLine };
};

test('the answers stay before the doctor while the line is lost', async () => {
  const { request, loseLine, result } = openThread();
  await waitFor(() => expect(result.current).toHaveLength(1));

  loseLine();
  expect(result.current).toHaveLength(1);
  // Waits for the request that follows the loss, so that the last check covers the time after it
  // too.
  await waitFor(() => expect(request).toHaveBeenCalledTimes(2));
  expect(result.current).toHaveLength(1);
});

test('an answer that is deleted before it was sent goes, though the line is lost', async () => {
  const { channel, loseLine, result } = openThread();
  const ids = () => result.current.map(({ id }) => id).join();
  await waitFor(() => expect(ids()).toBe('8'));
  const waiting = { ...reply(9), status: 'sending' as const };
  act(() => channel.hear({ type: 'message.new', message: waiting }));
  expect(ids()).toBe('8,9');
  loseLine();
  // No request succeeds any more, so only this event can take the reply away.
  act(() => channel.hear({ type: 'message.gone', message_id: '9' }));
  expect(ids()).toBe('8');
});

test('without a network the stored answers stand above the one that waits to be sent', async () => {
  // Each request is rejected, so reply 8 can come only from the offline store.
  const client = { rest: { request: () => Promise.reject(new Error('Network Error')) } } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  // Reply 9 is there before 8 is loaded: the expected order shows that stored replies are put in
  // their place, not at the end.
  channel.state.arrive({ ...reply(9), status: 'sending' });
  const offlineStore = {
    loadReplies: async () => channel.state.loadReplies('7', [reply(8)], { limit: 0 }),
  };
  const context = { client, offlineStore, isOnline: false } as unknown as ChatContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={context}>{children}</ChatContext>
  );
  const { result } = renderHook(() => useReplies(channel, '7').replies, { wrapper });
  await waitFor(() => expect(result.current.map(({ id }) => id)).toEqual(['8', '9']));
});
