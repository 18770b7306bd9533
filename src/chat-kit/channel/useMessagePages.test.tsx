import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../root/ChatContext';
import { useMessagePages } from './useMessagePages';

type Query = { messages: { id_around?: string } };

/** Opens a conversation at an answer that stands in a thread only, so the service doesn't find it there. */
const openAtReply = async (isMember: boolean) => {
  const request = jest.fn(async (_method: string, _path: string, { messages }: Query) => {
    if (!isMember || messages.id_around) throw { response: { status: 404 } };
    const [message] = [{ id: 'newest', type: 'regular', created_at: new Date() }];
    return { channel: { id: 'ward', cid: 'messaging:ward' }, messages: [message] };
  });
  const client = { rest: { request }, userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const context = { client, isOnline: true } as unknown as ChatContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={context}>{children}</ChatContext>
  );
  const { result } = renderHook(() => useMessagePages(channel, { messageId: 'reply' }), {
    wrapper,
  });
  await waitFor(() => expect(result.current.place ?? result.current.error).toBeDefined());
  return { error: result.current.error, shown: channel.state.messages.map(({ id }) => id) };
};

test('a message that the channel does not have leads to the newest ones', async () => {
  expect(await openAtReply(true)).toEqual({ error: undefined, shown: ['newest'] });
});

test('a refusal of the channel itself is told', async () => {
  expect(await openAtReply(false)).toEqual({ error: { response: { status: 404 } }, shown: [] });
});
