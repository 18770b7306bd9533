import { act, render, screen } from '@testing-library/react-native';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { newMessageId } from '../../platform/chat/messageId';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { CoverHost } from '../conversation/CoverHost';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { Message } from './Message';

const draw = (more: Partial<ChatMessage> = {}, decrypted?: DecryptedText) => {
  const client = { userID: '1' } as never;
  const decryptedTexts = { watch: () => () => {}, read: () => decrypted };
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const message = { id: '7', type: 'regular' as const, created_at: new Date(7), text: '', ...more };
  render(
    <ChatContext value={{ client, decryptedTexts } as unknown as ChatContextValue}>
      <ChannelContext value={{ channel } as unknown as ChannelContextValue}>
        <CoverHost>
          <Message row={{ message, groupStyle: 'single', readBy: 0 }} isGroup={false} />
        </CoverHost>
      </ChannelContext>
    </ChatContext>,
  );
  return { channel, message };
};

test('an answer that has failed can be found also when it is the first', () => {
  const { channel, message } = draw();
  const answer = { ...message, id: '8', parent_id: '7', status: 'failed' as const };
  const way = { name: /Chủ đề trả lời, Chưa gửi/i };
  expect(screen.queryByRole('button', way)).toBeNull();
  act(() => channel.hear({ type: 'message.new', message: answer }));
  expect(screen.getByRole('button', way)).toBeOnTheScreen();
});

test('a change is told with its time, since answers may have come before it', () => {
  draw();
  expect(screen.queryByText(/^Đã sửa/)).toBeNull();
  draw({ created_at: new Date(2026, 1, 3, 9, 5), edited_at: new Date(2026, 1, 3, 9, 20) });
  expect(screen.getByText('Đã sửa 09:20')).toBeOnTheScreen();
  draw({ created_at: new Date(2026, 1, 3, 9, 5), edited_at: new Date(2026, 1, 4, 7, 0) });
  expect(screen.getByText('Đã sửa 07:00 04/02/2026')).toBeOnTheScreen();
});

test('a message that has waited for a connection says when it was written', () => {
  const written = new Date(2026, 1, 3, 9, 5);
  const id = newMessageId('0b8f7a52-6c1d-4e3f-9a2b-5d4c3e2f1a0b', [], written);
  draw({ id, created_at: new Date(2026, 1, 3, 9, 6) });
  expect(screen.queryByText(/^Viết lúc/)).toBeNull();
  draw({ id, created_at: new Date(2026, 1, 3, 14, 0) });
  expect(screen.getByText('Viết lúc 09:05')).toBeOnTheScreen();
});

test.each<[what: string, DecryptedText]>([
  ['the word on a screenshot', { text: SCREENSHOT_TEXT }],
  ['a text that nobody can read', { failure: new Error('another key') }],
])('nobody exchanges a photo unseen beside %s', (_, decrypted) => {
  draw({ text: 'sealed', edited_at: new Date(8) }, decrypted);
  expect(screen.getByText(/^Đã sửa/)).toBeOnTheScreen();
});
