import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../root/ChatContext';
import { useReplies } from './useReplies';

test('the answers stay before the doctor while the line is lost', async () => {
  const request = jest.fn(async () => ({
    messages: [{ id: '8', type: 'regular', parent_id: '7', created_at: new Date(8) }],
  }));
  const client = { rest: { request }, userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  let isOnline = true;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={{ client, isOnline } as unknown as ChatContextValue}>
      {children}
    </ChatContext>
  );
  const { result, rerender } = renderHook(() => useReplies(channel, '7').replies, { wrapper });
  await waitFor(() => expect(result.current).toHaveLength(1));

  request.mockRejectedValue(new Error('Network Error'));
  channel.loseLine();
  isOnline = false;
  rerender({});
  expect(result.current).toHaveLength(1);
  await waitFor(() => expect(request).toHaveBeenCalledTimes(2));
  expect(result.current).toHaveLength(1);
});
