/*
 * Checks which new messages `useSpokenNews` passes to `speak`, and in which order, once for a
 * conversation and once for a thread. A real channel is given events by hand, while decryption and
 * speech are faked, so the expected lists show the effect of filtering, decrypting and formatting
 * together.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { speak } from '../../utils/speak';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ThreadContext } from '../channel/ThreadContext';
import { useSpokenNews } from './useSpokenNews';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('../../utils/speak');

/**
 * Takes off the prefix that `write` puts on: "sealed Cả khoa" becomes "Cả khoa".
 */
const decrypt = async ({ text }: { text: string }) => ({ text: text.slice('sealed '.length) });

test.each([
  ['a conversation', undefined, ['Lan: Kali 6,8', 'Lan: 🏙 Tệp đính kèm...', 'Lan: Cả khoa']],
  ['a thread', '7', ['Lan: Cả khoa', 'Lan: Truyền dịch']],
])('in %s a colleague is heard, and only who writes there', async (_, threadId, heard) => {
  const client = { userID: '1' } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const context = { client, decryptedTexts: { decrypt } } as unknown as ChatContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ChatContext value={context}>
      <ThreadContext value={threadId}>{children}</ThreadContext>
    </ChatContext>
  );
  renderHook(() => useSpokenNews(channel), { wrapper });
  // An empty text gets no prefix, so message 12 arrives as a mere attachment would.
  const write = (id: string, text: string, more?: object) =>
    channel.hear({
      type: 'message.new',
      message: {
        id,
        type: 'regular',
        created_at: new Date(Number(id)),
        text: text && `sealed ${text}`,
        user: { id: '2', name: 'Lan' },
        ...more,
      },
    });
  // The mock is shared by both cases; without this the second would also count what the first has
  // spoken.
  jest.mocked(speak).mockClear();
  write('11', '**Kali** 6,8');
  write('12', '');
  write('13', 'Em xem rồi', { user: { id: '1', name: 'Anh' } });
  // The only message heard in both cases: it answers message 7 and is shown in the channel as
  // well. Message 13 is the user's own and is heard in neither.
  write('14', 'Cả khoa', { parent_id: '7', show_in_channel: true });
  write('15', 'Truyền dịch', { parent_id: '7' });
  await waitFor(() => expect(jest.mocked(speak).mock.calls.flat()).toEqual(heard));
});
