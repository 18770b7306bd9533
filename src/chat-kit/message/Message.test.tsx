import { act, render, screen } from '@testing-library/react-native';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { CoverHost } from '../overlay/CoverHost';
import { Message } from './Message';

test('an answer that has failed can be found also when it is the first', () => {
  const client = { userID: '1' } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const message = { id: '7', type: 'regular' as const, created_at: new Date(7), text: '' };
  render(
    <ChatContext value={{ client } as unknown as ChatContextValue}>
      <ChannelContext value={{ channel } as unknown as ChannelContextValue}>
        <CoverHost>
          <Message row={{ message, groupStyle: 'single', readBy: 0 }} isGroup={false} />
        </CoverHost>
      </ChannelContext>
    </ChatContext>,
  );
  const answer = { ...message, id: '8', parent_id: '7', status: 'failed' as const };
  const way = { name: /Chủ đề trả lời, Chưa gửi/i };
  expect(screen.queryByRole('button', way)).toBeNull();
  act(() => channel.hear({ type: 'message.new', message: answer }));
  expect(screen.getByRole('button', way)).toBeOnTheScreen();
});
