import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { createStore } from 'zustand/vanilla';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { CoverContext, createCover } from '../attachments/cover';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { useReading } from './useReading';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

test('what the doctor has before him counts as read, even if one request fails', async () => {
  const request = jest.fn().mockRejectedValueOnce(new Error('No answer')).mockResolvedValue({});
  const user = { id: '1' };
  const client = { rest: { request }, userID: user.id, user, mutedChannels: [] } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const read = [{ user, last_read: new Date(0), unread_messages: 0 }];
  const config = { read_events: true, commands: [], max_message_length: 5000 };
  channel.load({ channel: { ...channel.data, config }, messages: [], read });
  const context = { decryptedTexts: { hasKeys: createStore(() => ({ [channel.cid]: true })) } };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={context as unknown as ChatContextValue}>
      <CoverContext value={createCover()}>{children}</CoverContext>
    </ChatContext>
  );
  renderHook(() => useReading(channel, true), { wrapper });
  const hear = (id: string) =>
    act(async () => {
      const message = { id, type: 'regular' as const, created_at: new Date(), user: { id: '2' } };
      channel.hear({ type: 'message.new', message });
    });
  await hear('a');
  expect(request).toHaveBeenCalledTimes(1);
  await hear('b');
  expect(request).toHaveBeenCalledTimes(2);

  // Its author learns that the new dose has been read.
  const [message] = channel.state.messages;
  const edited_at = new Date(Date.now() + 1000);
  await act(async () =>
    channel.hear({ type: 'message.updated', message: { ...message, edited_at } as ChatMessage }),
  );
  expect(request).toHaveBeenCalledTimes(3);
  expect(channel.lastRead()?.getTime()).toBeGreaterThan(edited_at.getTime());
});
