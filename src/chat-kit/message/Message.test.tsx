import { act, render, screen } from '@testing-library/react-native';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { CoverHost } from '../conversation/CoverHost';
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

test('a text that carries the sign of a change says so, also where another message quotes it', () => {
  const decrypted = { text: 'Insulin 4', isEdited: true };
  const { message } = draw({ text: 'sealed' });
  expect(screen.queryByText('Đã sửa')).toBeNull();
  draw({ text: 'sealed' }, decrypted);
  expect(screen.getAllByText('Đã sửa')).toHaveLength(1);
  draw({ text: 'sealed', quoted_message: { ...message, id: '6' } }, decrypted);
  expect(screen.getAllByText('Đã sửa')).toHaveLength(2);
});
